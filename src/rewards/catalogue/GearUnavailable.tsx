import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Colors } from '../../account/Colors';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { SVG } from '../../ui/icons/SVG';
import { Text } from '../../ui/Text';
import { Card } from './Card';
import { PrizeItem } from './PrizeItem';
import { useGiftCards } from './useGiftCards';

/** Shown instead of gear while there is none. It offers the gift card of a gear shop. */
export function GearUnavailable({ openGiftCards }: { openGiftCards: () => void }) {
  const { cards, hasFailed } = useGiftCards();
  const card = cards?.find(({ name }) => name?.toLowerCase().includes('fanatics'));
  return (
    <Card style={styles.card}>
      <SVG name={Assets.sportsIcon()} size={80} />
      <Text role="heading" style={styles.title}>
        New Gear Coming{'\n'}SOON!
      </Text>
      <Text style={styles.text}>
        We are working to transfer to a new gear provider. Don’t worry though, we still have
        <Text style={[styles.text, styles.bold]}> Fanatics gift cards </Text>
        available under the gift cards tab!
      </Text>
      <View style={styles.offer}>
        {card ? (
          <View style={styles.cell}>
            <PrizeItem item={card} />
          </View>
        ) : cards || hasFailed ? (
          <AwesomeButton text="View Gift Cards" stretch onPress={openGiftCards} />
        ) : (
          <ActivityIndicator color={Colors.mediumGray} />
        )}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: 20 },
  title: {
    marginVertical: 10,
    fontSize: 24,
    lineHeight: 30,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  text: { fontSize: 15, lineHeight: 22, textAlign: 'center' },
  bold: { fontWeight: 'bold' },
  // As high as the gift card, so that nothing moves when it loads.
  offer: {
    alignSelf: 'stretch',
    minHeight: 270,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 20,
  },
  cell: { width: 190 },
});
