import { Pressable, StyleSheet } from 'react-native';
import { Lib } from '../../lib/Lib';
import { formatNumber, toPoints } from '../../lib/records/points';
import { Styles } from '../../ui/Styles';
import { Text } from '../../ui/Text';
import type { PrizeRecord, Variant } from '../records';

/** The price of an option. A press lists the rebates that apply to it. */
export function GearPoints({ gear, option }: { gear: PrizeRecord; option: Variant }) {
  const { Bonus, Modals, Prize } = Lib;
  const rebates = Bonus.get_rebates_for_item(gear, option);
  const explain = () =>
    Modals.alert(
      rebates
        .map(
          ({ points, expires_in, expires_in_units }) =>
            `- ${formatNumber(toPoints(points))} points. Expires in: ${expires_in} ${expires_in_units}.`,
        )
        .join(''),
      'Applied Rebates',
    );
  return (
    <Pressable
      role={rebates.length ? 'button' : undefined}
      disabled={!rebates.length}
      onPress={explain}
      style={Styles.text.points}
    >
      <Text style={styles.points}>{formatNumber(Prize.discounted_points(gear, option))} pts</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({ points: { fontWeight: 'bold' } });
