/*
 * Draws a coloured arc over an optional background arc and animates its length. A new fill starts
 * an animation whose listener copies each value into state, and each copy renders the arc anew.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { Arc } from './Arc';
import { Dimensions } from './Dimensions';

interface Props {
  /** The diameter of the whole ring. */
  size?: number;
  width?: number;
  backgroundWidth?: number;
  /** In percent. */
  fill?: number;
  tintColor: string;
  /**
   * Without it no background arc is drawn, and backgroundWidth has no effect.
   */
  backgroundColor?: string;
  /** The length and the beginning of the arc, in degrees from the top. */
  arcSweepAngle?: number;
  rotation?: number;
  lineCap?: 'butt' | 'round' | 'square';
  duration?: number;
  padding?: number;
}

/** A half ring that fills from left to right. */
export function Gauge({
  size = Dimensions.SCREEN_WIDTH / 2 - 20,
  width = 20,
  backgroundWidth = 20,
  fill = 0,
  tintColor,
  backgroundColor,
  arcSweepAngle = 180,
  rotation = 270,
  lineCap = 'butt',
  duration = 1000,
  padding = 5,
}: Props) {
  // Keeps the value from 0 to 100: 130 becomes 100 and -5 becomes 0. NaN passes through both
  // limits, so the last step turns it into 0.
  const target = Math.min(Math.max(fill, 0), 100) || 0;
  // Survives renders, so a new target continues from the value reached, such as from 40 to 60,
  // instead of from 0.
  const filled = useRef(new Animated.Value(0)).current;
  const [shown, setShown] = useState(0);

  useEffect(() => {
    const listener = filled.addListener(({ value }) => setShown(value));
    const easing = Easing.inOut(Easing.cubic);
    const animation = Animated.timing(filled, {
      toValue: target,
      duration,
      easing,
      useNativeDriver: false,
    });
    animation.start();
    // Stops the old animation before the next one drives the same value.
    return () => {
      animation.stop();
      filled.removeListener(listener);
    };
  }, [filled, target, duration]);

  // From 270 degrees, the left, a sweep of 180 ends at the right; half filled, it covers 90.
  const arc = { size, start: rotation, lineCap };
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(target)}
      style={{ width: size + 2 * padding, height: size + 2 * padding, padding }}
    >
      {backgroundColor && (
        <Arc {...arc} width={backgroundWidth} color={backgroundColor} sweep={arcSweepAngle} />
      )}
      <Arc {...arc} width={width} color={tintColor} sweep={(arcSweepAngle * shown) / 100} />
    </View>
  );
}
