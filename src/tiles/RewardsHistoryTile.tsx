import { ScrollView, StyleSheet, View } from 'react-native';
import { usePersonalAccess } from '../account/usePersonalAccess';
import { verifyAccount } from '../account/verifyAccount';
import { TimeHelper } from '../lib/TimeHelper';
import { OrderRow } from '../rewards/redemption/OrderRow';
import { useOrders } from '../rewards/redemption/orders';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Skeleton } from '../ui/Skeleton';
import { counted } from './counted';
import { PlainTile } from './PlainTile';

/** The rewards that the member has had so far. */
export function RewardsHistoryTile() {
  const isOpen = usePersonalAccess();
  const { data, hasFailed, refresh, isRefreshing } = useOrders();
  // Until the server has told, an empty list may only be hidden.
  const orders = isOpen ? data : undefined;
  return (
    <PlainTile
      icon="gift"
      title="Past Rewards"
      subtitle={
        isOpen === false
          ? 'Reverify your account to view your past rewards.'
          : hasFailed
            ? "We couldn't load your past rewards."
            : orders
              ? praise(orders.length)
              : ' '
      }
      testID="RewardsHistoryTileView"
    >
      {isOpen === false ? (
        <AwesomeButton text="View My Past Rewards" onPress={verifyAccount} />
      ) : hasFailed ? (
        <AwesomeButton text="Try Again" loading={isRefreshing} onPress={refresh} />
      ) : orders ? (
        <ScrollView nestedScrollEnabled style={styles.list}>
          {orders.map((order) => (
            <OrderRow key={order.id} order={order} subtitle={earnedOn(order.created_at)} />
          ))}
        </ScrollView>
      ) : (
        <Skeleton style={styles.list}>
          <View style={styles.place} />
          <View style={styles.place} />
        </Skeleton>
      )}
    </PlainTile>
  );
}

const praise = (count: number) =>
  count
    ? `Well done! You've already earned ${counted(count, 'reward')}.`
    : "Looks like you haven't claimed any rewards yet. 😞";

const earnedOn = (date?: string) => (date ? `Earned on ${TimeHelper.date3(new Date(date))}` : '');

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', maxHeight: 340 },
  place: { height: 100, marginBottom: 10, borderRadius: 15 },
});
