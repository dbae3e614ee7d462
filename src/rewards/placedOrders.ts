import { Lib } from '../lib/Lib';
import { rememberAccount } from '../lib/rememberAccount';
import { listOf, outcomeOf } from '../lib/server/response';
import { sendOnce } from '../lib/server/sendOnce';
import { findCancelled } from './findOrder';
import { orderStatus } from './orderStatus';
import type { RedemptionRecord } from './records';
import { tellRefusal } from './tellRefusal';

/** Counts the requests for orders. */
let asked = 0;

/** The orders that the server has. */
export const placedOrders = {
  /** One page of the member's orders; nothing when the server gave none. */
  async index(page = 1): Promise<RedemptionRecord[] | undefined> {
    asked += 1;
    const number = asked;
    const isSameAccount = rememberAccount();
    const response = await Lib.Remote.get<RedemptionRecord[]>('/api/v3/redemptions.json', { page });
    const orders = listOf(response);
    // A late refusal may be from before the member confirmed the phone, or for another account.
    if (number === asked && isSameAccount()) Lib.JWT.setAuthorizedStatus(response.body, response);
    return orders;
  },

  /** Asks the member, then cancels. Answers whether it is cancelled; never, if nobody answers. */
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

  /** The server tells that an order was fulfilled. */
  onServerCreated({ redemption_count }: { redemption_count?: number }) {
    if (redemption_count == null) return;
    Lib.Member.current.redemption_count = redemption_count;
    Lib.Member.load();
  },
};

/** Nobody knows whether the server has done what the member asked for. */
export const leadToOrders = (what: string) =>
  Lib.Modals.confirm(
    `${what} Please look in "My Redemptions" before you try again.`,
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
    leadToOrders('We could not find out whether your redemption was cancelled.');
    return false;
  }
  if (!outcomeOf(response).isAccepted) {
    tellRefusal(response, "Sorry, we couldn't cancel your redemption. Please contact support");
    return false;
  }
  Lib.Member.load();
  Lib.Modals.alert('Your redemption was cancelled! Your points were refunded.');
  Lib.Router.goto('redemptions');
  return true;
}
