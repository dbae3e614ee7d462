import { StyleSheet } from 'react-native';
import { Colors } from '../account/Colors';
import { Icon, type IconSpec } from './Icon';
import type { RERiriName } from './icons/RERiri';

/** Buttons accept two names for the app's own icon set. */
export type ButtonIconSpec = IconSpec | `reriri|${RERiriName}`;

interface Props {
  spec: ButtonIconSpec;
  color?: string;
}

/** The icon before a button's label. */
export function ButtonIcon({ spec, color = Colors.offWhite }: Props) {
  const named = spec.replace('reriri|', 'pika|') as IconSpec;
  return <Icon spec={named} size={25} color={color} style={styles.icon} />;
}

const styles = StyleSheet.create({ icon: { marginRight: 10 } });
