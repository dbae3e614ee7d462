import { Lib } from '../../lib/Lib';
import { useServerPages } from '../../lib/server/useServerPages';
import { decodeHtml } from '../../ui/decodeHtml';
import { kindOf } from '../kindOf';
import type { RedemptionDraft, RedemptionRecord } from '../records';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    orders: RedemptionRecord[];
  }
}

/** A placed order, or one that is being built. */
type Ordered = Pick<RedemptionRecord, 'prize'> & { data?: { name?: string } | null };

/** The member's orders, the latest first. */
export const useOrders = () =>
  useServerPages(['orders'], (page) => Lib.Redemption.index(page), {
    refreshOn: [
      'HomeRoom.focused',
      'Message.onPushReceived',
      'Redemption.redeemed',
      'PhoneNumber.confirmed',
      'PhoneNumber.reverified',
      'JWT.removed',
    ],
  });

/** Name of the ordered prize: "Corner Bean Coffee - $5". */
export const nameOf = ({ data, prize }: Ordered) =>
  decodeHtml(data?.name || prize?.name || prize?.title || '');

/** Address of the ordered prize's picture; empty when there is none. */
export const pictureOf = ({ data, prize }: RedemptionRecord) =>
  typeof data?.image === 'string' ? data.image : Lib.Prize.image(prize ?? null);

export const isGiftCard = ({ prize_type, data }: RedemptionDraft) =>
  (prize_type ?? kindOf(data ?? {})) === 'Giftcard';

/** The message of the support team to the member. */
export const messageOf = ({ message }: RedemptionRecord) =>
  typeof message === 'string' ? message : message?.notes;

/** Opens the details of an order. */
export function openOrder(order: RedemptionRecord, hasCode = order.prize_type === 'Giftcard') {
  const event = hasCode ? 'view_giftcard' : 'view_redemption';
  Lib.Event.track(event, { redemption_id: order.id ?? '' });
  Lib.Router.goto('redemption', { redemption: order });
}
