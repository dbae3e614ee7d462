import { type StyleProp, View, type ViewStyle } from 'react-native';
import { SVG } from './icons/SVG';

interface Props {
  show?: boolean;
  size?: number;
  /** Where it lies on the screen. */
  position?: StyleProp<ViewStyle>;
}

/** A curved arrow that points at what the member should press. */
export const ArrowGuide = ({ show = false, size = 150, position }: Props) =>
  show ? (
    <View style={[{ pointerEvents: 'none' }, position]}>
      <SVG name="arrow_guide" size={size} />
    </View>
  ) : (
    <View />
  );
