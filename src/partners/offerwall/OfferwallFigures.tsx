import { StyleSheet } from 'react-native';
import { Lib } from '../../lib/Lib';
import type { OfferwallStatement } from '../../platform/offerwall';
import { Text } from '../../ui/Text';

interface Props {
  statement?: OfferwallStatement;
  color?: string;
}

/** What the partner says that the member has earned; for developers. */
export function OfferwallFigures({ statement = {}, color }: Props) {
  if (!Lib.Member.isDeveloper()) return null;
  const { reward = 0, available_for_payout = 0, already_spent = 0 } = statement;
  return (
    <Text style={[styles.figures, { color }]}>
      {`[DEV] Points Total: ${reward}, Points Available: ${available_for_payout}, Points Spent: ${already_spent}`}
    </Text>
  );
}

const styles = StyleSheet.create({ figures: { marginTop: 8, fontSize: 12, textAlign: 'center' } });
