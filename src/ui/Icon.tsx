import type { StyleProp, TextStyle } from 'react-native';
import { FontAwesome } from './icons/FontAwesome';
import { Ion } from './icons/Ion';
import { RERiri } from './icons/RERiri';

interface Props {
  /** The set and the icon's name in it: "pika|star", "ion|md-cart", "fontawesome|calendar". */
  spec: string;
  size: number;
  color: string;
  style?: StyleProp<TextStyle>;
}

const sets = { pika: RERiri, ion: Ion, fontawesome: FontAwesome };

/** An icon that is named in one text. It draws nothing for a text that names none. */
export function Icon({ spec, ...props }: Props) {
  const [set = '', name, rest] = spec.split('|');
  if (!name || rest !== undefined || !Object.hasOwn(sets, set)) return null;
  const Glyph = sets[set as keyof typeof sets];
  return <Glyph name={name} {...props} />;
}
