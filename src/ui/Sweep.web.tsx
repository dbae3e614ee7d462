import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { SweepProps } from './Sweep';

/** Uses a CSS animation, which stays smooth while the page is busy loading. */
export function Sweep({ width, speed, color }: SweepProps) {
  return (
    <View style={[styles.track, { width }]}>
      <View
        style={[
          styles.band,
          {
            backgroundImage: `linear-gradient(90deg, transparent, ${color}, transparent)`,
            animationDuration: `${speed}ms`,
          } as ViewStyle,
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: '100%' },
  band: {
    height: '100%',
    width: '50%',
    animationKeyframes: {
      from: { transform: 'translateX(-100%)' },
      to: { transform: 'translateX(200%)' },
    },
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  } as ViewStyle,
});
