/*
 * Filters the orders down to gift cards that are still under way and draws a row for each, worded
 * by statusOf. While loading, after a failure without data, or with no such order, it leaves an
 * empty tile.
 */
import { StyleSheet, View } from 'react-native';
import { isOlderThan } from '../lib/time/isOlderThan';
import { orderStatus } from '../rewards/orderStatus';
import type { RedemptionRecord } from '../rewards/records';
import { OrderRow } from '../rewards/redemption/OrderRow';
import { nameOf, useOrders } from '../rewards/redemption/orders';
import { Row } from '../ui/Row';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { useReservedHeight } from '../ui/tiles/TileSlot';

/** Lists ordered gift cards that are still being processed. */
export function ProcessingGiftCardsTile() {
  const { data: orders, hasFailed } = useOrders();
  // True only until data or a failure arrives, so a failed load does not hold the space forever.
  useReservedHeight(!orders && !hasFailed);
  const waiting = orders?.filter(isProcessing);
  if (!waiting?.length) return <HomeFeedEmptyTile />;
  return (
    <View testID="ProcessingGiftCardsTile" style={styles.tile}>
      {waiting.map((order) => (
        <Row
          key={order.id}
          item={order}
          renderItem={(item) => <OrderRow order={item} {...statusOf(item)} />}
        />
      ))}
    </View>
  );
}

/**
 * An order without created_at cannot age out; it stays until it is fulfilled, ready to claim or
 * cancelled.
 */
const isProcessing = ({ prize_type, fulfilled_at, status_cd, created_at }: RedemptionRecord) =>
  prize_type === 'Giftcard' &&
  !fulfilled_at &&
  status_cd !== orderStatus.readyToClaim &&
  status_cd !== orderStatus.cancelled &&
  !(created_at && isOlderThan(created_at, 30));

function statusOf(order: RedemptionRecord) {
  const { status = '', notes = '' } = order.friendly_status ?? {};
  // Notes with this phrase give way to a text that names the card. If nameOf finds no name, the
  // title reads 'Your gift card is being processed.'
  if (!notes.includes('Good things come')) return { title: status, subtitle: notes };
  return {
    title: `Your ${nameOf(order) || 'gift card'} is being processed.`,
    subtitle: 'Most receive theirs within 24 hours.',
  };
}

const styles = StyleSheet.create({
  tile: { alignSelf: 'stretch', marginTop: 15, marginBottom: 5, paddingHorizontal: 15 },
});
