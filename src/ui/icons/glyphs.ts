import type { StyleProp, TextStyle } from 'react-native';

export interface GlyphProps {
  name: string;
  size: number;
  color: string;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

export const hasGlyph = <Font extends { glyphMap: object }>(
  font: Font,
  name: string,
): name is Extract<keyof Font['glyphMap'], string> => Object.hasOwn(font.glyphMap, name);
