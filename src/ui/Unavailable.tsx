import { StyleSheet, View } from 'react-native';
import { Theme } from '../account/Theme';
import { Background } from './Background';
import { Text } from './Text';

const messages = new Map([
  ['device', "We're sorry but this feature is not available on this device."],
  ['disabled', "We're sorry but this feature is not currently available."],
]);

/** Says that a feature isn't available. `reason` is "device", "disabled" or empty. */
export function Unavailable({ reason = '' }: { reason?: string }) {
  return (
    <View style={styles.page}>
      <Text style={[styles.face, { color: Theme.text() }]} aria-hidden>
        😔
      </Text>
      <Text style={[styles.message, { color: Theme.text() }]}>
        {messages.get(reason) ?? "We're sorry but this feature is not available on this app."}
      </Text>
      <Background />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: 30 },
  face: { fontSize: 80, textAlign: 'center' },
  message: { marginTop: 10, fontSize: 20, lineHeight: 27, textAlign: 'center' },
});
