import FontAwesome4 from '@expo/vector-icons/FontAwesome';
import { type GlyphProps, hasGlyph } from './glyphs';

/** A glyph of Font Awesome, by its name in version 4. */
export const FontAwesome = ({ name, ...props }: GlyphProps) => (
  <FontAwesome4 aria-hidden name={hasGlyph(FontAwesome4, name) ? name : 'circle-o'} {...props} />
);
