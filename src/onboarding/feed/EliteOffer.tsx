import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Theme } from '../../account/Theme';
import { Dimensions } from '../../ui/Dimensions';
import { SVG } from '../../ui/icons/SVG';
import { Text } from '../../ui/Text';

interface Props {
  /** The text style of the page. Without it, the offer is on a white card. */
  style?: StyleProp<TextStyle>;
  /** The mark of a footnote, such as "*". */
  mark?: string;
}

/** Sums up what Elite members get. */
export const EliteOffer = ({ style, mark = '' }: Props) => (
  <>
    <Text style={[styles.text, style]}>SPECIAL OFFER!</Text>
    <Text role="heading" style={[styles.line, styles.bold, style]}>
      Double your reward!
    </Text>
    <Text style={[styles.line, style]}>Spend $4.99 or more{mark},</Text>
    <Text style={[styles.line, styles.bold, styles.italic, style, { color: goldOn(style) }]}>
      get a 2nd $5 gift card!
    </Text>
    <SVG name="underline" height={10} width={0.7 * Dimensions.SCREEN_WIDTH} style={styles.stroke} />
  </>
);

const goldOn = (page: Props['style']) => (page ? Theme.gold() : Theme.gold(true));

const styles = StyleSheet.create({
  text: { fontSize: 14, textAlign: 'center' },
  line: { fontSize: 24, lineHeight: 32, textAlign: 'center' },
  bold: { fontWeight: 'bold' },
  italic: { fontStyle: 'italic' },
  stroke: { marginTop: 4, marginBottom: 10 },
});
