import NativeSlider from '@react-native-community/slider';
import type { StyleProp, ViewStyle } from 'react-native';

interface SliderProps {
  value: number;
  /** The highest value. The lowest is 0. */
  maximum: number;
  /** The distance between two values. Without it, every value is possible. */
  step?: number;
  /** The colour of the thumb and of the track before it. */
  color: string;
  /** The colour of the track after the thumb. */
  trackColor: string;
  /** Called when the member starts dragging. */
  onStart?: () => void;
  onChange?: (value: number) => void;
  /** Called when the member releases the thumb. */
  onEnd?: (value: number) => void;
  label: string;
  style?: StyleProp<ViewStyle>;
}

export const Slider = ({
  value,
  maximum,
  step,
  color,
  trackColor,
  onStart,
  onChange,
  onEnd,
  label,
  style,
}: SliderProps) => (
  <NativeSlider
    value={value}
    maximumValue={maximum}
    step={step}
    thumbTintColor={color}
    minimumTrackTintColor={color}
    maximumTrackTintColor={trackColor}
    onSlidingStart={onStart}
    onValueChange={onChange}
    onSlidingComplete={onEnd}
    accessibilityLabel={label}
    style={style}
  />
);
