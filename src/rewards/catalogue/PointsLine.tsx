import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { SVG } from '../../ui/icons/SVG';
import { Text } from '../../ui/Text';

interface Props {
  /** "45,000+" */
  text: string;
  textStyle?: StyleProp<TextStyle>;
}

/** A price in points, after a golden star. */
export const PointsLine = ({ text, textStyle }: Props) => (
  <View style={styles.line}>
    <SVG name="star" size={18} />
    <Text style={[styles.text, textStyle]}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 5 },
  text: { fontSize: 15, lineHeight: 22, fontWeight: 'bold' },
});
