import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/useServerData';
import { decodeHtml } from '../../ui/decodeHtml';
import type { RedemptionRecord } from '../records';

/** The member's latest orders, which screens and tiles share. */
export const useOrders = () =>
  useServerData(['orders'], () => Lib.Redemption.index(), {
    renewOn: [
      'Redemption.redeemed',
      'PhoneNumber.confirmed',
      'PhoneNumber.reverified',
      'JWT.removed',
    ],
  });

/** What was ordered: "Corner Bean Coffee - $5". */
export const nameOf = ({ data, prize }: RedemptionRecord) =>
  decodeHtml(data?.name || prize?.name || prize?.title || '');

/** Address of the picture of what was ordered; empty without one. */
export const pictureOf = ({ data, prize }: RedemptionRecord) =>
  typeof data?.image === 'string' ? data.image : Lib.Prize.image(prize ?? null);

/** Shows all about an order. */
export function openOrder(order: RedemptionRecord, hasCode = order.prize_type === 'Giftcard') {
  const event = hasCode ? 'view_giftcard' : 'view_redemption';
  Lib.Event.track(event, { redemption_id: order.id ?? '' });
  Lib.Router.goto('redemption', { redemption: order });
}
