import { StyleSheet } from 'react-native';
import { Colors } from '../account/Colors';
import { Icon } from './Icon';

/** The icon before a button's label. Buttons take the app's own set under any name. */
export function ButtonIcon({ spec, color = Colors.offWhite }: { spec: string; color?: string }) {
  const named = /^(ion|fontawesome)\|/.test(spec) ? spec : spec.replace(/^[^|]*\|/, 'pika|');
  return <Icon spec={named} size={25} color={color} style={styles.icon} />;
}

const styles = StyleSheet.create({ icon: { marginRight: 10 } });
