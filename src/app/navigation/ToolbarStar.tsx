import { useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { TestMode } from '../../lib/edition/TestMode';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { useHandle } from '../../lib/rendering/useHandle';
import { SVG } from '../../ui/icons/SVG';
import { Text } from '../../ui/Text';

interface StarHandle {
  /** Turns the star once, for points that have arrived. */
  spin(): void;
}

declare module '../../lib/handles' {
  interface Handles {
    toolbarStar?: StarHandle;
    /** The number of days in a row on which the member has earned points. Only test builds set it. */
    points_earned_days?: number;
  }
}

interface Props {
  onPress: () => void;
  onLongPress?: () => void;
}

/** The star beside the points. It turns when points arrive. */
export function ToolbarStar({ onPress, onLongPress }: Props) {
  const [turn] = useState(() => new Animated.Value(0));
  const [star] = useState(() => ({
    spin() {
      if (TestMode.testing) handles.points_earned_days ||= 1;
      Animated.timing(turn, { toValue: 360, useNativeDriver: true }).start(() => turn.setValue(0));
    },
  }));
  useHandle('toolbarStar', star);

  const press = () => {
    Lib.Event.track('toolbar_star_pressed');
    onPress();
  };
  const isDeveloper = Lib.Member.isDeveloper();
  const rotate = turn.interpolate({ inputRange: [0, 360], outputRange: ['0deg', '360deg'] });

  return (
    <View testID="ToolbarStar">
      <Pressable
        testID="ToolbarStar Star"
        role="button"
        aria-label={isDeveloper ? 'Developer menu' : 'Daily points'}
        hitSlop={8}
        onPress={press}
        onLongPress={onLongPress}
      >
        <Animated.View style={{ transform: [{ rotate }] }}>
          <SVG name="star" size={30} />
        </Animated.View>
        {isDeveloper && (
          <View style={[styles.pill, { backgroundColor: Colors.readableBackground(Colors.green) }]}>
            <Text style={styles.pillText}>{TestMode.testing ? 'DETOX' : 'DEV'}</Text>
          </View>
        )}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { position: 'absolute', left: -6, bottom: -3, borderRadius: 6, paddingHorizontal: 3 },
  pillText: { color: '#fff', fontSize: 10, fontWeight: 'bold' },
});
