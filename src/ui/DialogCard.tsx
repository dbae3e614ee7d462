/*
 * Lays out a dialog as a message that can scroll, with the caller's buttons below it. The buttons
 * stand outside the scrolling part, so only the message gives way when the card reaches its
 * maximum height. An empty headline or text draws no element. The caller's styles come last and
 * override the card's own.
 */
import type { ReactNode } from 'react';
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from './Text';

interface Props {
  headline?: string;
  text?: string;
  headlineStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** The buttons. */
  children: ReactNode;
}

/** A white card with a message and buttons. */
export function DialogCard({
  headline = '',
  text = '',
  headlineStyle,
  textStyle,
  style,
  children,
}: Props) {
  // Without a headline, the text becomes the dialog's accessible name.
  return (
    <View role="alertdialog" aria-label={headline || text} style={[styles.card, style]}>
      <ScrollView style={styles.message} bounces={false}>
        {headline !== '' && (
          <Text role="heading" style={[styles.headline, headlineStyle]}>
            {headline}
          </Text>
        )}
        {text !== '' && <Text style={[styles.text, textStyle]}>{text}</Text>}
      </ScrollView>
      {children}
    </View>
  );
}

/**
 * The message fills the card's inner width: 300 less 20 of padding on both sides is 260.
 */
const styles = StyleSheet.create({
  card: {
    width: 300,
    maxHeight: '100%',
    alignItems: 'center',
    padding: 20,
    backgroundColor: 'white',
    borderRadius: 10,
  },
  // Long messages scroll, so that the buttons stay visible.
  message: { width: 260, flexGrow: 0, flexShrink: 1 },
  headline: {
    marginVertical: 10,
    fontSize: 20,
    fontWeight: 'bold',
    lineHeight: 30,
    textAlign: 'center',
  },
  text: { marginVertical: 5, fontSize: 16, lineHeight: 30, textAlign: 'center' },
});
