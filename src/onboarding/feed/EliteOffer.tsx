import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Theme } from '../../account/Theme';
import { Dimensions } from '../../ui/Dimensions';
import { SVG } from '../../ui/icons/SVG';
import { Text } from '../../ui/Text';

interface Props {
  /** Of the page that it stands on; else it is on a card. */
  style?: StyleProp<TextStyle>;
  /** Refers to a note. */
  mark?: string;
}

/** What a member of the elite gets, in short. */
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
