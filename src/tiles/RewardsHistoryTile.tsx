/*
 * Shows past rewards in one of three forms: a prompt to reverify the account, a scrolling list, or
 * the loading and failure states of ListStatus. The answer of usePersonalAccess comes first, and
 * the orders from useOrders are used only once it is truthy. Both hooks run before the early
 * return, because their order must be the same on each render.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { usePersonalAccess } from '../account/usePersonalAccess';
import { verifyAccount } from '../account/verifyAccount';
import { Lib } from '../lib/Lib';
import { pluralize } from '../lib/records/pluralize';
import { TimeHelper } from '../lib/time/TimeHelper';
import type { RedemptionRecord } from '../rewards/records';
import { OrderRow } from '../rewards/redemption/OrderRow';
import { useOrders } from '../rewards/redemption/orders';
import { AwesomeButton } from '../ui/AwesomeButton';
import { ListStatus } from '../ui/List';
import { Row } from '../ui/Row';
import { Skeleton } from '../ui/Skeleton';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Lists the member's past rewards. */
export function RewardsHistoryTile() {
  const isOpen = usePersonalAccess();
  const list = useOrders();
  // Until the server has granted access, an empty list may mean that the orders are hidden.
  const orders = isOpen ? list.data : undefined;
  const tile = { icon: 'gift', title: 'Past Rewards', testID: 'RewardsHistoryTileView' } as const;
  // The strict comparison matters: an undefined answer is still open and must go on to ListStatus,
  // not to the prompt.
  if (isOpen === false) {
    return (
      <PlainTile {...tile} subtitle="Reverify your account to view your past rewards.">
        <AwesomeButton text="View My Past Rewards" onPress={verifyAccount} />
      </PlainTile>
    );
  }
  // The list may hold fewer orders than the member has, so the larger number wins: 1 loaded order
  // and a redemption_count of 400 give 400. If both are missing, the count is 0 and praise picks
  // the text for no rewards.
  const count = Math.max(orders?.length ?? 0, Lib.Member.current.redemption_count ?? 0);
  return (
    <PlainTile {...tile} subtitle={orders ? praise(count) : ' '}>
      {orders ? (
        <ScrollView nestedScrollEnabled style={styles.list}>
          {orders.map((order) => (
            <Row key={order.id} item={order} renderItem={renderOrder} />
          ))}
        </ScrollView>
      ) : (
        <ListStatus
          list={list}
          empty={<RewardsSkeleton />}
          skeleton={<RewardsSkeleton />}
          what="The list of your rewards"
        />
      )}
    </PlainTile>
  );
}

const renderOrder = (order: RedemptionRecord) => (
  <OrderRow order={order} subtitle={earnedOn(order.created_at)} />
);

const RewardsSkeleton = () => (
  <Skeleton style={styles.list}>
    <View style={styles.placeholder} />
    <View style={styles.placeholder} />
  </Skeleton>
);

const praise = (count: number) =>
  count
    ? `Well done! You've already earned ${pluralize(count, 'reward')}.`
    : "Looks like you haven't claimed any rewards yet. 😞";

/**
 * A missing time becomes '', which gives an invalid Date whose getTime() is NaN. The subtitle then
 * stays empty, and date3 never receives an invalid date.
 */
function earnedOn(time = '') {
  const date = new Date(time);
  return Number.isNaN(date.getTime()) ? '' : `Earned on ${TimeHelper.date3(date)}`;
}

/**
 * Rows beyond a height of 340 scroll inside the tile, which on Android needs nestedScrollEnabled
 * when the parent scrolls too.
 */
const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', maxHeight: 340 },
  placeholder: { height: 100, marginBottom: 10, borderRadius: 15 },
});
