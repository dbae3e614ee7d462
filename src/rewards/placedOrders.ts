import { Lib } from '../lib/Lib';
import { rememberAccount } from '../lib/rememberAccount';
import { hasClearOutcome, listOf, noResponseText, outcomeOf } from '../lib/server/response';
import { sendOnce } from '../lib/server/sendOnce';
import { findCancelled } from './findOrder';
import { orderStatus } from './orderStatus';
import type { RedemptionRecord } from './records';
import { showRefusal } from './showRefusal';

/** How many lists of orders were requested. */
let requests = 0;

/** The orders that the member has placed. They are part of `Redemption`. */
export const placedOrders = {
  /** Loads one page of the member's orders; undefined when that fails. */
  async index(page = 1): Promise<RedemptionRecord[] | undefined> {
    requests += 1;
    const request = requests;
    const isSameAccount = rememberAccount();
    const response = await Lib.Remote.get<RedemptionRecord[]>('/api/v3/redemptions.json', { page });
    const orders = listOf(response);
    // An older refusal may be for another account, or from before the member confirmed the phone number.
    if (request === requests && isSameAccount())
      Lib.JWT.setAuthorizedStatus(response.body, response);
    return orders;
  },

  /** Asks the member, then cancels the order. Returns whether it is cancelled. */
  cancel(order: RedemptionRecord): Promise<boolean> {
    return new Promise((resolve) => {
      Lib.Modals.fork(
        'Cancel Redemption',
        'We will cancel your redemption and not fulfill your reward. Your points will be refunded.\nAre you sure you want to cancel your redemption?',
        [
          {
            title: 'Yes, cancel my reward',
            callback: () => resolve(sendCancellation(order)),
            isDestructive: true,
          },
        ],
        'No, do not cancel',
        () => resolve(false),
      );
    });
  },

  /** Handles the message of the server that an order was fulfilled. */
  onServerCreated({ redemption_count }: { redemption_count?: number }) {
    if (redemption_count == null) return;
    Lib.Member.current.redemption_count = redemption_count;
    Lib.Member.load();
  },
};

/** Asks the member to check their list of orders, because it is unknown whether a request has arrived. */
export const askToCheckOrders = (problem: string) =>
  Lib.Modals.confirm(
    `${problem} Please look in "My Redemptions" before you try again.`,
    'Error',
    () => Lib.Router.goto('redemptions'),
    'My Redemptions',
    undefined,
    'Close',
  );

async function sendCancellation(order: RedemptionRecord): Promise<boolean> {
  const redemption = { ...order, status: 'Cancelled', status_cd: orderStatus.cancelled };
  const response = await sendOnce(
    `cancellation ${order.id}`,
    () => Lib.Remote.post('/redemptions.json', { redemption }),
    () => findCancelled(order),
  );
  if (!response) {
    askToCheckOrders('We could not find out whether your redemption was cancelled.');
    return false;
  }
  if (!outcomeOf(response).isAccepted) {
    const refusal = "Sorry, we couldn't cancel your redemption. Please contact support";
    showRefusal(response, hasClearOutcome(response) ? refusal : noResponseText);
    return false;
  }
  Lib.Member.load();
  Lib.Modals.alert('Your redemption was cancelled! Your points were refunded.');
  Lib.Router.goto('redemptions');
  return true;
}
