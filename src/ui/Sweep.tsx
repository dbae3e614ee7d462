import { useEffect, useRef } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';

export interface SweepProps {
  /** The distance that the band moves, in points. */
  width: number;
  speed: number;
  color: string;
}

/** A soft band of light that moves across its parent again and again. */
export function Sweep({ width, speed, color }: SweepProps) {
  const progress = useRef(new Animated.Value(0)).current;

  useEffect(() => {
    const sweep = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: speed,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: true,
      }),
    );
    sweep.start();
    return () => sweep.stop();
  }, [progress, speed]);

  const translateX = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [-width / 2, width],
  });
  return (
    <Animated.View
      style={[
        styles.band,
        {
          width: width / 2,
          experimental_backgroundImage: `linear-gradient(90deg, transparent, ${color}, transparent)`,
          transform: [{ translateX }],
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({ band: { height: '100%' } });
