import type { StyleProp, TextStyle } from 'react-native';

/** A glyph says nothing to a screen reader: the control or the text beside it does. */
export interface GlyphProps<Name extends string> {
  name: Name;
  size: number;
  color: string;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

export const hasGlyph = <Font extends { glyphMap: object }>(
  font: Font,
  name: string,
): name is Extract<keyof Font['glyphMap'], string> => Object.hasOwn(font.glyphMap, name);
