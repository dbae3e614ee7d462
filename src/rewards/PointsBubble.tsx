import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Colors } from '../account/Colors';
import { formatNumber } from '../lib/records/points';
import { Text } from '../ui/Text';

interface Props {
  points?: number;
  plus?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** Shows points in a golden pill, such as "+1,500". */
export const PointsBubble = ({
  points = 0,
  plus = false,
  style,
  textStyle,
  testID = 'PointsBubble',
}: Props) => (
  <View style={[styles.pill, { backgroundColor: Colors.getGold() }, style]} testID={testID}>
    <Text style={[styles.text, textStyle]}>{`${plus ? '+' : ''}${formatNumber(points)}`}</Text>
  </View>
);

const styles = StyleSheet.create({
  pill: { width: 84, alignItems: 'center', padding: 8, borderRadius: 20 },
  text: { color: Colors.brown, fontSize: 16, fontWeight: 'bold' },
});
