import { StyleSheet, View } from 'react-native';
import { Text } from './Text';

const messages = new Map([
  ['device', "We're sorry but this feature is not available on this device."],
  ['disabled', "We're sorry but this feature is not currently available."],
]);

/** Stands where a feature is missing; `reason` is "device", "disabled" or empty. */
export function Unavailable({ reason = '' }: { reason?: string }) {
  return (
    <View style={styles.page}>
      <Text style={styles.face} aria-hidden>
        😔
      </Text>
      <Text style={styles.message}>
        {messages.get(reason) ?? "We're sorry but this feature is not available on this app."}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: 20, backgroundColor: '#eee' },
  face: { fontSize: 80, textAlign: 'center' },
  message: {
    marginTop: 10,
    color: '#999',
    fontSize: 30,
    textAlign: 'center',
    textShadowColor: 'rgba(0, 0, 0, 0.3)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 1,
  },
});
