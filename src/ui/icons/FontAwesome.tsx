import FontAwesome4 from '@expo/vector-icons/FontAwesome';
import { type GlyphProps, hasGlyph } from './glyphs';

export type FontAwesomeName = keyof typeof FontAwesome4.glyphMap;

/** An icon of Font Awesome, by its name in version 4. */
export const FontAwesome = ({ name, ...props }: GlyphProps<FontAwesomeName>) => (
  <FontAwesome4 aria-hidden name={hasGlyph(FontAwesome4, name) ? name : 'circle-o'} {...props} />
);
