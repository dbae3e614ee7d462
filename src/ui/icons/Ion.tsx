import Ionicons from '@expo/vector-icons/Ionicons';
import { type GlyphProps, hasGlyph } from './glyphs';

type Glyph = keyof typeof Ionicons.glyphMap;

/** Icons whose names changed by more than the old prefixes "md-", "ios-" and "android-". */
const renamed = {
  'close-circled': 'close-circle',
  'eye-disabled': 'eye-off',
  'ios-arrow-back': 'chevron-back',
  'ios-arrow-down': 'chevron-down',
  'ios-arrow-forward': 'chevron-forward',
  'ios-arrow-up': 'chevron-up',
  'ios-lock': 'lock-closed',
} as const satisfies Record<string, Glyph>;

export type IonName = Glyph | keyof typeof renamed | `${'md' | 'ios' | 'android'}-${Glyph}`;

/** An icon of the Ionicons, by its current name or an older one. */
export const Ion = ({ name, ...props }: GlyphProps<IonName>) => (
  <Ionicons aria-hidden name={presentName(name)} {...props} />
);

function presentName(name: string): Glyph {
  const newNames: Record<string, Glyph | undefined> = renamed;
  const glyph = newNames[name] ?? name.replace(/^(md|ios|android)-/, '');
  return hasGlyph(Ionicons, glyph) ? glyph : 'ellipse-outline';
}
