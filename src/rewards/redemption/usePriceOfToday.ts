import { Lib } from '../../lib/Lib';
import { priceOf } from '../draftOf';
import type { RedemptionDraft } from '../records';
import { useLatestPrize } from '../useLatestPrize';

/** Keeps the price of an order up to date, because members pay exactly what the screen shows. */
export function usePriceOfToday(order: RedemptionDraft = {}, isSending = false) {
  useLatestPrize(order.data ?? {});
  const isOpen = order.gift_card_id && !order.id && order !== Lib.Redemption.placed;
  if (isOpen && !isSending) Object.assign(order, priceOf(order));
}
