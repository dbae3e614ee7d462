import { type StyleProp, View, type ViewStyle } from 'react-native';
import { SVG } from './icons/SVG';

export interface ArrowGuideProps {
  show?: boolean;
  size?: number;
  position?: StyleProp<ViewStyle>;
}

/** A curved arrow that points at the button that the member should press. */
export const ArrowGuide = ({ show = false, size = 150, position }: ArrowGuideProps) =>
  show ? (
    <View style={[{ pointerEvents: 'none' }, position]}>
      <SVG name="arrow_guide" size={size} />
    </View>
  ) : (
    <View />
  );
