import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { Text } from '../../ui/Text';

const offers = new Map([
  ['gear', 'your favorite team gear'],
  ['specials', 'these special offers'],
]);

/** The header of a list of prizes. `type` is "gift_cards", "gear" or "specials". */
export function PrizesHeader({ type = 'gift_cards' }: { type?: string }) {
  return (
    <View style={styles.header}>
      <Text role="heading" style={styles.title}>
        {Lib.CheckPoints.prize_chosen() ? 'Select To Change Your Reward' : 'Select A Reward'}
      </Text>
      <Text style={styles.subtitle}>
        Earn points to get {offers.get(type) ?? 'your favorite gift cards'}.
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', paddingHorizontal: 15, paddingVertical: 20 },
  title: { fontSize: 20, lineHeight: 26, fontWeight: 'bold', textAlign: 'center' },
  subtitle: { marginTop: 4, color: Colors.gray6, fontSize: 14, textAlign: 'center' },
});
