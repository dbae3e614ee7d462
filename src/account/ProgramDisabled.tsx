import { StyleSheet, View } from 'react-native';
import { Lib } from '../lib/Lib';
import { Button } from '../ui/Button';
import { Text } from '../ui/Text';

/** Replaces the app when the edition has been closed. */
export function ProgramDisabled() {
  const [background, color] = Lib.Program.colors();
  return (
    <View style={[styles.page, { backgroundColor: background }]}>
      <Text role="heading" style={[styles.title, { color }]}>
        This App Is No Longer Available
      </Text>
      <Text style={styles.text}>
        Please download one of our other apps to continue earning with Kavari Rewards.
      </Text>
      <Button buttonType="blue" text="Contact Support" onPress={() => Lib.Zendesk.startChat()} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', paddingHorizontal: 50 },
  title: { fontSize: 26, fontWeight: 'bold', textAlign: 'center' },
  text: { marginTop: 20, color: 'white', fontSize: 16, lineHeight: 24, textAlign: 'center' },
});
