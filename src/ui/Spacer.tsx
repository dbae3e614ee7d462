import { type StyleProp, View, type ViewStyle } from 'react-native';

interface Props {
  color?: string;
  height?: number;
  /** The margins above and below. */
  vmargin?: number;
  style?: StyleProp<ViewStyle>;
}

/** A gap or a line between two views. */
export const Spacer = ({ color = 'transparent', height = 0, vmargin = 0, style }: Props) => (
  <View style={[{ backgroundColor: color, height, marginVertical: vmargin }, style]} />
);
