/*
 * Splits a title at its spaces and renders it as one or two texts in a centred row that wraps,
 * while screen readers get the whole title as a single heading.
 */
import { StyleSheet, View } from 'react-native';
import { Theme } from '../account/Theme';
import { Text } from './Text';

/** The title of a screen. All words after the first one have the contrast colour. */
export function RoomHeader({ title }: { title: string }) {
  // "Meet the team" gives "Meet" and "the team". A title of one word leaves `second` empty, so
  // only one text appears.
  const [first, ...rest] = title.split(' ');
  const second = rest.join(' ');
  const word = (color: string, text?: string) => (
    <Text style={[styles.word, Theme.textShadow(), { color }]}>{text}</Text>
  );
  // The two colours differ only in the default theme. In others, both parts use `Theme.text()`.
  return (
    <View style={styles.row} role="heading" aria-label={title}>
      {word(Theme.text(), first)}
      {second && word(Theme.isDefault() ? Theme.contrastColor() : Theme.text(), second)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 10,
    paddingHorizontal: 10,
  },
  word: { fontSize: 40, fontWeight: 'bold' },
});
