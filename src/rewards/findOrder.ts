import { Lib } from '../lib/Lib';
import { orderStatus } from './orderStatus';
import type { RedemptionDraft, RedemptionRecord } from './records';

/** A new order, or a changed one, as the server has it; null when it has not arrived. */
export async function findPlaced(order: RedemptionDraft, isNew: (time?: string) => boolean) {
  const orders = await Lib.Redemption.index();
  return orders && (orders.find((placed) => isOrderOf(placed, order, isNew)) ?? null);
}

function isOrderOf(
  { id, prize, data, created_at, updated_at }: RedemptionRecord,
  order: RedemptionDraft,
  isNew: (time?: string) => boolean,
): boolean {
  if (order.id) return id === order.id && isNew(updated_at);
  const { sku, price } = order.data?.variant ?? {};
  return (
    isNew(created_at) &&
    prize?.id === order.gift_card_id &&
    (!sku || data?.sku === sku) &&
    (!price || Number(data?.price) === Number(price))
  );
}

/** The order if it is cancelled by now, and null if it is not. */
export async function findCancelled({ id }: RedemptionRecord) {
  const order = await searchOrders((orders) => orders.find((other) => other.id === id));
  if (!order) return undefined;
  return order.status_cd === orderStatus.cancelled ? order : null;
}

/**
 * Looks through the member's orders page by page, the newest first, until `look` has found something. Null
 * when there is no more to look at, nothing when a page did not come.
 */
export async function searchOrders<Found>(
  look: (orders: RedemptionRecord[], page: number) => Found | undefined,
): Promise<Found | null | undefined> {
  let last: RedemptionRecord | undefined;
  for (let page = 1; ; page += 1) {
    const orders = await Lib.Redemption.index(page);
    if (!orders) return undefined;
    const found = look(orders, page);
    if (found !== undefined) return found;
    // Some servers repeat the last page for ever.
    if (!orders.length || orders.at(-1)?.id === last?.id) return null;
    last = orders.at(-1);
  }
}
