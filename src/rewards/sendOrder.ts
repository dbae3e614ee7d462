import { Lib } from '../lib/Lib';
import { onAccountSwitch } from '../lib/onAccountSwitch';
import { formatNumber } from '../lib/records/points';
import { textOf } from '../lib/records/textOf';
import { rememberAccount } from '../lib/rememberAccount';
import { Store } from '../lib/Store';
import { serverWorkTime } from '../lib/server/request';
import { isOutcomeUnknown, noResponseText, outcomeOf } from '../lib/server/response';
import { fromNowOn, sendOnce } from '../lib/server/sendOnce';
import { clockError, serverNow } from '../lib/server/serverClock';
import { Trigger } from '../lib/Trigger';
import { withTimeout } from '../lib/time/withTimeout';
import { addressError, canBeDelivered } from './delivery';
import { bodyOf, costOf, isAffordable, priceOf } from './draftOf';
import { acceptedIds, findPlaced } from './findOrder';
import { kindOf } from './kindOf';
import { latestPrizes } from './latestPrizes';
import { askToCheckOrders } from './placedOrders';
import type { RedemptionDraft, RedemptionRecord } from './records';
import { showRefusal } from './showRefusal';

declare module '../lib/Store' {
  interface StoredValues {
    /** The order that is being sent: the app may be closed before the response arrives. */
    'Redemption.sent': { key?: string; at?: number };
  }
}

/** After this time without the latest price, an order is sent at the price that the member has seen. */
const priceTimeout = 5000;

/** The response to an order was lost. If the order has arrived, it has used up its rebates. */
let isUnclear = false;

/** Sends an order at its current price. Returns whether the server accepted it. If not, the member is told why. */
export async function sendOrder(order: RedemptionDraft): Promise<boolean> {
  const isSameAccount = rememberAccount();
  const agreed = costOf(order);
  if (isUnclear) await Lib.Bonus.init();
  // The price may have changed since the review opened.
  if (!order.id) await withTimeout(Lib.Prize.lookUp(order.data ?? {}), priceTimeout);
  if (!isSameAccount()) return false;
  const isNew = fromNowOn();
  const key = keyOf(order);
  const response = await sendOnce<RedemptionRecord>(
    key,
    async () => {
      if (!canBeSent(order, agreed)) return null;
      if (typeof key === 'string') Store.set('Redemption.sent', { key, at: serverNow() });
      return Lib.Remote.post('/api/v3/redemptions', { redemption: bodyOf(order) });
    },
    () => findPlaced(order, isNew),
    sentByLastRun(order, key),
  );
  if (response === null || !isSameAccount()) return false;
  if (response && !isOutcomeUnknown(response)) Store.rm('Redemption.sent');
  Lib.Member.load();
  isUnclear = !response;
  if (!response) {
    askToCheckOrders('We could not find out whether your request has arrived.');
    return false;
  }
  const { isAccepted, reason } = outcomeOf(response);
  const { id, message } = response.body ?? {};
  // If the response contains no order, its message is the reason for a refusal. In an order, it is a message
  // from the support team.
  const refusal = reason || (id ? '' : textOf(message));
  if (isAccepted && !refusal) {
    acceptedIds.add(id);
    return true;
  }
  showRefusal(response, refusal || noResponseText);
  return false;
}

/** Checks an order for which the member agreed to pay `agreed` points, and tells them what is wrong with it. */
function canBeSent(redemption: RedemptionDraft, agreed: number): boolean {
  const { id, data = {} } = redemption;
  if (!id && !latestPrizes.has(data)) {
    Lib.Prize.showUnavailable(data);
    return false;
  }
  if (!canBeDelivered(redemption)) {
    Lib.Modals.text(addressError(redemption));
    return false;
  }
  if (!redemption.id) Object.assign(redemption, priceOf(redemption));
  if (costOf(redemption) !== agreed) {
    // The price has changed, or a rebate has run out, since the review opened.
    Trigger.fire('Redemption.start');
    Lib.Modals.alert(`It costs ${formatNumber(costOf(redemption))} points now.`, 'New Price');
    return false;
  }
  if (isAffordable(redemption)) return true;
  Lib.Modals.alert("You don't have enough points", 'Almost There.');
  return false;
}

/**
 * Members who start over after a lost response have another draft of the same order. It has the same key, so
 * that the app finds the first one instead of paying twice.
 */
function keyOf(order: RedemptionDraft) {
  if (order.id) return order;
  const { data = {}, gift_card_id } = order;
  return ['order', kindOf(data), gift_card_id, data.sku, data.price].join(' ');
}

/** The same order, if the app was closed before its response arrived. */
function sentByLastRun(order: RedemptionDraft, key: unknown) {
  const { key: sentKey, at = 0 } = Store.get('Redemption.sent', {});
  if (sentKey !== key) return undefined;
  const isNew = (time?: string) => Date.parse(time ?? '') >= at - clockError;
  return { lookUp: () => findPlaced(order, isNew), mayArriveUntil: at + serverWorkTime };
}

onAccountSwitch('sendOrder', () => {
  isUnclear = false;
  Store.rm('Redemption.sent');
});
