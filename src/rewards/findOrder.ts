import { Lib } from '../lib/Lib';
import { kindOf } from './kindOf';
import { orderStatus } from './orderStatus';
import type { PrizeRecord, RedemptionDraft, RedemptionRecord } from './records';

/** The orders that are known to be accepted, so that a look-up doesn't take one for the next order of the same prize. */
export const acceptedIds = new Set<unknown>();

/**
 * Whether an order is for this prize. The `prize` of an order has another id, except in some older orders. A
 * drawing may have the same id as another prize.
 */
export function isForPrize(
  { gift_card_id, prize, prize_type }: RedemptionRecord,
  wanted: PrizeRecord,
) {
  const kind = kindOf(wanted);
  const isDrawing = (prize_type ?? kind) === 'Sweepstakes';
  return (gift_card_id ?? prize?.id) === wanted.id && isDrawing === (kind === 'Sweepstakes');
}

/** Looks up a new order, or a changed one. Null when it has not arrived; undefined when the look-up fails. */
export async function findPlaced(order: RedemptionDraft, isNew: (time?: string) => boolean) {
  const orders = await Lib.Redemption.index();
  return orders && (orders.find((placed) => isOrderOf(placed, order, isNew)) ?? null);
}

function isOrderOf(
  placed: RedemptionRecord,
  order: RedemptionDraft,
  isNew: (time?: string) => boolean,
): boolean {
  if (order.id) return placed.id === order.id && isNew(placed.updated_at);
  const { id, data, status_cd, created_at } = placed;
  const { data: prize = {} } = order;
  const { sku, price } = prize.variant ?? {};
  return (
    isNew(created_at) &&
    !acceptedIds.has(id) &&
    status_cd !== orderStatus.cancelled &&
    isForPrize(placed, prize) &&
    (!sku || data?.sku === sku) &&
    (!price || Number(data?.price) === Number(price))
  );
}

/** Looks up an order that may be cancelled by now. Null when it isn't; undefined when the look-up fails. */
export async function findCancelled({ id }: RedemptionRecord) {
  const order = await searchOrders((orders) => orders.find((other) => other.id === id));
  if (!order) return undefined;
  return order.status_cd === orderStatus.cancelled ? order : null;
}

/**
 * Goes through the member's orders page by page, the newest first, until `search` returns something. Null when
 * there are no more orders; undefined when a page did not load.
 */
export async function searchOrders<Found>(
  search: (orders: RedemptionRecord[], page: number) => Found | undefined,
): Promise<Found | null | undefined> {
  let last: RedemptionRecord | undefined;
  for (let page = 1; ; page += 1) {
    const orders = await Lib.Redemption.index(page);
    if (!orders) return undefined;
    const found = search(orders, page);
    if (found !== undefined) return found;
    // Some servers repeat their last page without end.
    if (!orders.length || orders.at(-1)?.id === last?.id) return null;
    last = orders.at(-1);
  }
}
