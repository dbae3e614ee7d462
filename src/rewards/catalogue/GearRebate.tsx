import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/records/points';
import { Text } from '../../ui/Text';
import type { PrizeRecord } from '../records';

/** Shows the rebate on a piece of gear and when it expires. */
export const GearRebate = ({ gear }: { gear: PrizeRecord }) =>
  Lib.Prize.discount_eligible(gear) ? <RebateText text={rebateOf(gear)} /> : null;

export const RebateText = ({ text }: { text: string }) => <Text style={styles.text}>{text}</Text>;

/** "-4,500 Exp: 3 days" */
export const rebateOf = (gear: PrizeRecord) =>
  `-${formatNumber(Lib.Prize.rebate_points(gear))} ${Lib.Prize.rebate_note(gear)}`;

const styles = StyleSheet.create({
  text: { color: Colors.red, fontSize: 13, textAlign: 'center' },
});
