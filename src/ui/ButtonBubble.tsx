import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Colors } from '../account/Colors';
import { formatNumber } from '../lib/records/points';
import { Text } from './Text';

interface Props {
  points?: number;
  /** Adds "UP TO" before the points. */
  max?: boolean;
  /** Shown when there are no points. */
  text?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** The gold end of a button with the points that a press can earn. The button clips its corners. */
export function ButtonBubble({ points = 0, max = false, text, style, textStyle, testID }: Props) {
  const number = formatNumber(points);
  const label = points > 0 ? (max ? number : `+${number}`) : text;
  return (
    <View style={[styles.bubble, { backgroundColor: Colors.getGold() }, style]}>
      {max && points > 0 && <Text style={[styles.text, textStyle, styles.upTo]}>UP TO</Text>}
      <Text style={[styles.text, textStyle]} testID={testID}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 64,
    paddingHorizontal: 10,
  },
  text: { color: Colors.brown, fontWeight: 'bold' },
  upTo: { fontSize: 10, lineHeight: 12 },
});
