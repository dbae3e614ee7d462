import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { enterApp } from '../../onboarding/setup/finishStep';
import { Background } from '../../ui/Background';
import { Button } from '../../ui/Button';
import { Text } from '../../ui/Text';

/** Stands in for a screen that is still to be built. In the setup it lets the member pass. */
export function PlaceholderScreen({ fromRoot = false }: { fromRoot?: boolean }) {
  return (
    <View style={styles.page}>
      <Text style={[styles.title, { color: Theme.text() }]}>Coming soon</Text>
      <Text style={[styles.note, { color: Theme.text('sub') }]}>
        We are still building this page.
      </Text>
      {fromRoot && (
        <Button
          text="Continue"
          buttonType={Colors.programButtonType()}
          onPress={enterApp}
          testID="Continue"
        />
      )}
      <Background />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 30 },
  title: { fontSize: 26, fontWeight: 'bold' },
  note: { fontSize: 16, textAlign: 'center' },
});
