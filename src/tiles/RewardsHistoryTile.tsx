import { ScrollView, StyleSheet, View } from 'react-native';
import { AuthorizationModal } from '../account/AuthorizationModal';
import { Lib } from '../lib/Lib';
import { TimeHelper } from '../lib/TimeHelper';
import { OrderRow } from '../rewards/redemption/OrderRow';
import { useOrders } from '../rewards/redemption/orders';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Skeleton } from '../ui/Skeleton';
import { counted } from './counted';
import { PlainTile } from './PlainTile';
import { usePersonalAccess } from './usePersonalAccess';

/** The rewards that the member has had so far. */
export function RewardsHistoryTile() {
  const isAuthorized = usePersonalAccess();
  const { data: orders } = useOrders();
  return (
    <PlainTile
      icon="gift"
      title="Past Rewards"
      subtitle={subtitle(isAuthorized, orders?.length)}
      testID="RewardsHistoryTileView"
    >
      {isAuthorized ? (
        <ScrollView nestedScrollEnabled style={styles.list}>
          {orders?.map((order) => (
            <OrderRow key={order.id} order={order} subtitle={earnedOn(order.created_at)} />
          ))}
        </ScrollView>
      ) : isAuthorized === undefined ? (
        <Skeleton style={styles.list}>
          <View style={styles.place} />
          <View style={styles.place} />
        </Skeleton>
      ) : (
        <AwesomeButton
          text="View My Past Rewards"
          onPress={() => Lib.Modals.component(<AuthorizationModal />)}
        />
      )}
    </PlainTile>
  );
}

function subtitle(isAuthorized?: boolean, count?: number) {
  if (isAuthorized === false) return 'Reverify your account to view your past rewards.';
  if (count === undefined) return ' ';
  if (!count) return "Looks like you haven't claimed any rewards yet. 😞";
  return `Well done! You've already earned ${counted(count, 'reward')}.`;
}

const earnedOn = (date?: string) => (date ? `Earned on ${TimeHelper.date3(new Date(date))}` : '');

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', maxHeight: 340 },
  place: { height: 100, marginBottom: 10, borderRadius: 15 },
});
