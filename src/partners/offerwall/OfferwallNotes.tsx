import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Lib } from '../../lib/Lib';
import type { OfferwallStatement } from '../../platform/offerwall';
import { Text } from '../../ui/Text';

interface Props {
  statement?: OfferwallStatement;
  style: StyleProp<TextStyle>;
}

/** The small print of the offerwall. Developers also see their points as the partner counts them. */
export function OfferwallNotes({ statement = {}, style }: Props) {
  const { reward = 0, available_for_payout = 0, already_spent = 0 } = statement;
  return (
    <>
      <Text style={style}>* These apps do not count towards install bonuses</Text>
      <Text style={[style, styles.partner]}>Powered by Adjoe</Text>
      {Lib.Member.isDeveloper() && (
        <Text style={style}>
          {`[DEV] Points Total: ${reward}, Points Available: ${available_for_payout}, Points Spent: ${already_spent}`}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({ partner: { textDecorationLine: 'underline' } });
