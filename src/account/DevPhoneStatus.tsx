import { StyleSheet } from 'react-native';
import { Lib } from '../lib/Lib';
import { Text } from '../ui/Text';
import type { PhoneStatus } from './usePhoneVerification';

interface Props {
  status: PhoneStatus;
  color?: string;
}

/** Shows developers the verification status, below the phone forms. */
export const DevPhoneStatus = ({ status, color }: Props) =>
  Lib.Member.isDeveloper() ? (
    <Text style={[styles.note, color ? { color } : null]}>[DEV] PVS: {status}</Text>
  ) : null;

const styles = StyleSheet.create({
  note: { fontSize: 12, lineHeight: 18, textAlign: 'center' },
});
