import type { ReactNode } from 'react';
import { Text as InnerText, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Theme } from '../../account/Theme';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';

interface Props {
  style?: StyleProp<TextStyle>;
  children: ReactNode;
}

/** Text on the pages about friends. Put the numbers in it into a `<GoldText>`. */
export const PageText = ({ style, children }: Props) => (
  <Text style={[styles.text, Theme.textShadow(), { color: Theme.text() }, style]}>{children}</Text>
);

export const TitleText = ({ style, children }: Props) => (
  <Text
    role="heading"
    style={[styles.text, styles.title, Theme.textShadow(), { color: Theme.text() }, style]}
  >
    {children}
  </Text>
);

/** A highlighted part of a sentence, in the size of the text around it. */
export const GoldText = ({ children }: Props) => (
  <InnerText style={[styles.gold, { color: Theme.gold() }]}>{children}</InnerText>
);

const styles = StyleSheet.create({
  text: {
    maxWidth: Dimensions.SCREEN_WIDTH - 60,
    fontSize: 16,
    lineHeight: 23,
    textAlign: 'center',
  },
  title: { fontSize: 22, lineHeight: 28, fontWeight: 'bold' },
  gold: { fontWeight: 'bold' },
});
