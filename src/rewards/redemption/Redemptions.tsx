import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { usePersonalAccess } from '../../account/usePersonalAccess';
import { formatNumber, toPoints } from '../../lib/records/points';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { List } from '../../ui/List';
import { Text } from '../../ui/Text';
import type { RedemptionRecord } from '../records';
import { ClosedRewards } from './ClosedRewards';
import { NoRedemptions } from './NoRedemptions';
import { OrderRow } from './OrderRow';
import { messageOf, openOrder, useOrders } from './orders';

/** "My Redemptions": the orders of the member. */
export function Redemptions() {
  const isOpen = usePersonalAccess();
  const orders = useOrders();
  if (isOpen === false) return <ClosedRewards />;
  // Orders without a prize have nothing to show.
  const data = orders.data?.filter(({ prize }) => prize);
  return (
    <List
      list={{ ...orders, data }}
      renderRow={(order) => <RedemptionItem redemption={order} />}
      empty={<NoRedemptions />}
    />
  );
}

function RedemptionItem({ redemption }: { redemption: RedemptionRecord }) {
  const { created_at, points, prize_type, friendly_status, gift_card_token } = redemption;
  const isSweepstakes = prize_type === 'Sweepstakes';
  const date = created_at ? `${TimeHelper.date(new Date(created_at))} ` : '';
  const lines = [
    ['Status:', friendly_status?.status],
    ['Notes:', isSweepstakes ? '' : friendly_status?.notes],
    ['Message:', messageOf(redemption)],
  ];

  return (
    <OrderRow
      order={redemption}
      subtitle={`${date}for -${formatNumber(toPoints(points))} points`}
      onPress={() => openOrder(redemption, Boolean(gift_card_token))}
    >
      {isSweepstakes && <Text style={styles.entry}>*1 Sweepstakes Entry</Text>}
      {lines.map(
        ([label, text]) =>
          text && (
            <Text key={label} style={styles.line}>
              <Text style={styles.bold}>{label}</Text> {text}
            </Text>
          ),
      )}
      <Text style={styles.more}>{gift_card_token ? 'View Giftcard' : 'More Info'}</Text>
    </OrderRow>
  );
}

const styles = StyleSheet.create({
  entry: { marginTop: 5, fontSize: 12, fontStyle: 'italic' },
  line: { marginTop: 8, fontSize: 14, lineHeight: 19 },
  bold: { fontWeight: 'bold' },
  // This only looks like a button: the whole row can be pressed.
  more: {
    alignSelf: 'flex-start',
    marginTop: 12,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: Colors.darkBlue,
    color: Colors.offWhite,
    fontSize: 14,
    fontWeight: 'bold',
    lineHeight: 32,
  },
});
