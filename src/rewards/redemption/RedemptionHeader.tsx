/*
 * Shows the name, points and picture of the prize above the delivery form. The price is read from
 * `prize.earn_points`, which the form fills with the points of the order, whereas the discount
 * comes from the shared order in `Lib.Redemption.processing`. It keeps no state, so new values
 * appear when the parent renders again.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { formatNumber, toPoints } from '../../lib/records/points';
import { Image } from '../../ui/Image';
import { Styles } from '../../ui/Styles';
import { Text } from '../../ui/Text';
import type { PrizeRecord } from '../records';

/** The header of the older order forms, with the prize. */
export function RedemptionHeader({ prize }: { prize: PrizeRecord }) {
  // The line is hidden only at exactly 0, so an order without a discount relies on `toPoints`
  // giving 0. A discount of 500 reads '-500 Discount' and isn't subtracted from the points above
  // it.
  const discount = toPoints(Lib.Redemption.processing?.discount);
  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        <Text style={styles.caption}>REDEEMING</Text>
        <Text style={Styles.text.h2} numberOfLines={2}>
          {prize.name}
        </Text>
        <View style={styles.line} />
        <View style={Styles.text.points}>
          <Text style={Styles.text.pointsText}>
            {formatNumber(toPoints(prize.earn_points))} Points
          </Text>
        </View>
        {discount !== 0 && <Text style={styles.discount}>-{formatNumber(discount)} Discount</Text>}
      </View>
      <Image
        source={{ uri: Lib.Prize.image(prize, 'small') }}
        resizeMode="contain"
        style={styles.picture}
      />
    </View>
  );
}

/**
 * `texts` takes the width that the fixed picture leaves free.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 20,
    padding: 20,
    borderBottomWidth: 1,
    borderBottomColor: Colors.gold,
  },
  texts: { flex: 4, alignItems: 'flex-start', marginRight: 10 },
  caption: { fontSize: 12, fontWeight: 'bold' },
  line: { height: 1, marginVertical: 5, backgroundColor: Colors.offWhite },
  discount: { marginTop: 7, color: Colors.darkened(Colors.green) },
  picture: { width: 70, height: 70 },
});
