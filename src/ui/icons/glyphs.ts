import type { StyleProp, TextStyle } from 'react-native';

/** Screen readers skip icons, so put a label on the button or a text beside the icon. */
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
