import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/points';
import { Text } from '../../ui/Text';
import type { PrizeRecord } from '../records';

/** How much gear costs less now, and until when; nothing without a rebate. */
export function GearRebate({ gear }: { gear: PrizeRecord }) {
  const { Prize } = Lib;
  if (!Prize.discount_eligible(gear)) return null;
  return (
    <Text style={styles.text}>
      -{formatNumber(Prize.rebate_points(gear))} {Prize.rebate_note(gear)}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { color: Colors.red, fontSize: 13, textAlign: 'center' },
});
