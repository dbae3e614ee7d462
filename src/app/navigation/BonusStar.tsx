import { useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { Assets } from '../../account/Assets';
import { useHandle } from '../../lib/rendering/useHandle';
import { Dimensions } from '../../ui/Dimensions';

interface BonusStarHandle {
  /** Flies a large star across the screen, then calls back. */
  animate(callback?: () => void): void;
}

declare module '../../lib/handles' {
  interface Handles {
    bonusStar?: BonusStarHandle;
  }
}

const { SCREEN_WIDTH, SCREEN_HEIGHT } = Dimensions;
const flight = 1500;
const start = { x: 0, y: SCREEN_HEIGHT / 3 };
const points = { x: SCREEN_WIDTH / 2.2, y: -100 };

/** An animation: a large star flies from the middle of the screen to the member's points. */
export function BonusStar() {
  const [isFlying, setFlying] = useState(false);
  const [turn] = useState(() => new Animated.Value(0));
  const [size] = useState(() => new Animated.Value(1));
  const [position] = useState(() => new Animated.ValueXY(start));

  const [star] = useState(() => ({
    animate(callback?: () => void) {
      setFlying(true);
      const move = { duration: flight, useNativeDriver: true };
      Animated.timing(turn, { ...move, toValue: 720, easing: Easing.linear }).start();
      Animated.timing(position, { toValue: points, useNativeDriver: true }).start();
      Animated.timing(size, { ...move, toValue: 0.2 }).start(() => {
        turn.setValue(0);
        size.setValue(1);
        position.setValue(start);
        setFlying(false);
        callback?.();
      });
    },
  }));
  useHandle('bonusStar', star);

  if (!isFlying) return null;
  const rotate = turn.interpolate({ inputRange: [0, 720], outputRange: ['0deg', '720deg'] });
  return (
    <Animated.Image
      source={{ uri: Assets.icon('star_yellow') }}
      resizeMode="cover"
      style={[
        styles.star,
        { transform: [...position.getTranslateTransform(), { rotate }, { scale: size }] },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  star: { position: 'absolute', left: 0, top: 0, width: 250, height: 250, zIndex: 100 },
});
