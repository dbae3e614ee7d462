import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';

interface Props {
  color: string;
  /** Texts with the style `bubbleText` of the same colour. */
  children: ReactNode;
}

export const bubbleHeight = 46;

/** A pill on the upper edge of a card, with the number of a step or the remaining time. */
export const TileBubble = ({ color, children }: Props) => (
  <View
    style={[
      styles.pill,
      { backgroundColor: Colors.readableBackground(color, true) },
      Theme.shadow({}, true),
    ]}
  >
    {children}
  </View>
);

/** Returns the colour of a bubble. `ofEdition` chooses the edition's own colour, for coloured backgrounds. */
export const bubbleColor = (ofEdition = false) =>
  Lib.Program.is('my-lustre-perks') ? Colors.lpPinkDark : Theme.contrastColor(ofEdition);

const styles = StyleSheet.create({
  pill: {
    minWidth: 130,
    height: bubbleHeight,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 25,
    borderRadius: bubbleHeight / 2,
  },
  text: { fontSize: 22, lineHeight: 28, fontWeight: 'bold' },
});

export const bubbleText = (color: string) => [styles.text, { color: Colors.textOn(color) }];
