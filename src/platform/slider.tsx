import NativeSlider from '@react-native-community/slider';
import type { StyleProp, ViewStyle } from 'react-native';

interface SliderProps {
  value: number;
  /** The lowest is 0. */
  maximum: number;
  /** The thumb rests only on its multiples; anywhere without it. */
  step?: number;
  /** Of the thumb and of the way up to it. */
  color: string;
  /** Of the way that is left. */
  trackColor: string;
  /** The finger has taken the thumb. */
  onStart?: () => void;
  onChange?: (value: number) => void;
  /** The finger has let it go. */
  onEnd?: (value: number) => void;
  label: string;
  style?: StyleProp<ViewStyle>;
}

/** A thumb on a track that a finger moves to a value. */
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
