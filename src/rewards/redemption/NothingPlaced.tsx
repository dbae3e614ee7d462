import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Background } from '../../ui/Background';
import { Text } from '../../ui/Text';

/** Shown instead of a confirmation when there is no order to confirm, for example after a link. */
export const NothingPlaced = () => (
  <View style={styles.page}>
    <Background />
    <Text style={[styles.text, { color: Theme.text() }]}>
      All your orders are in "My Redemptions".
    </Text>
    <AwesomeButton text="My Redemptions" onPress={() => Lib.Router.goto('redemptions')} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 30 },
  text: { marginBottom: 10, fontSize: 18, lineHeight: 24, textAlign: 'center' },
});
