/*
 * Stacks two centred lines of text above an underline sized to 70% of the screen width; a caller's
 * style reaches both lines but not the underline.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Dimensions } from '../../ui/Dimensions';
import { SVG } from '../../ui/icons/SVG';
import { Text } from '../../ui/Text';

/** The offer for invitations in one underlined heading. */
export const InviteOffer = ({ style }: { style?: StyleProp<TextStyle> }) => (
  <View style={styles.offer}>
    <Text role="heading" style={[styles.text, styles.gain, style]}>
      Get a $5 gift card
    </Text>
    <Text style={[styles.text, style]}>{'when your friends\nearn their 1st gift card!'}</Text>
    <SVG name="underline" width={0.7 * Dimensions.SCREEN_WIDTH} height={10} style={styles.line} />
  </View>
);

/**
 * `gain` comes after `text` and enlarges the first line; the caller's style comes last and
 * overrides both.
 */
const styles = StyleSheet.create({
  offer: { alignItems: 'center' },
  text: { fontSize: 24, lineHeight: 30, textAlign: 'center' },
  gain: { fontSize: 28, lineHeight: 36, fontWeight: 'bold' },
  line: { marginVertical: 10 },
});
