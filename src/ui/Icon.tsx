import type { ComponentType } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { FontAwesome, type FontAwesomeName } from './icons/FontAwesome';
import type { GlyphProps } from './icons/glyphs';
import { Ion, type IonName } from './icons/Ion';
import { RERiri, type RERiriName } from './icons/RERiri';

/** The icon set and the name of an icon: "pika|star", "ion|md-cart", "fontawesome|calendar". */
export type IconSpec = `pika|${RERiriName}` | `ion|${IonName}` | `fontawesome|${FontAwesomeName}`;

interface Props {
  spec: IconSpec;
  size: number;
  color: string;
  style?: StyleProp<TextStyle>;
}

const sets = { pika: RERiri, ion: Ion, fontawesome: FontAwesome };

/** An icon by its `IconSpec`. Unknown names show nothing. */
export function Icon({ spec, ...props }: Props) {
  const [set = '', name, rest] = spec.split('|');
  if (!name || rest !== undefined || !Object.hasOwn(sets, set)) return null;
  const Glyph = sets[set as keyof typeof sets] as ComponentType<GlyphProps<string>>;
  return <Glyph name={name} {...props} />;
}
