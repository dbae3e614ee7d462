import { Lib } from '../lib/Lib';
import type { PersonalData } from '../lib/records/memberRecords';
import { toPoints } from '../lib/records/points';
import { kindOf } from './kindOf';
import type { Addressee, PrizeRecord, RedemptionDraft, RedemptionRecord } from './records';

/** What an order of gear needs to be delivered. */
export const addressFields = [
  'first_name',
  'last_name',
  'address',
  'city',
  'state',
  'zip',
  'phone_number',
] as const satisfies (keyof Addressee)[];

/** Builds an order of a prize at its current price, with the member's personal data. */
export const draftOf = (
  prize: PrizeRecord,
  person: PersonalData,
  isFirstCard = false,
): RedemptionDraft => ({
  ...addresseeOf(person),
  ...priceOf({ data: prize, isFirstCard }),
  isFirstCard,
  birth_year: Lib.Member.birth_year(),
  enable_gift_card_claim: true,
  redeemable_type: 'Prize',
  gift_card_id: prize.id,
  notes: prize.name || prize.title,
});

/** The current price of an order. It changes with the catalogue, the rebates and the member's points. */
export function priceOf({ data: prize = {}, isFirstCard }: RedemptionDraft) {
  const points = Lib.Prize.discounted_points(prize);
  return {
    data: Lib.Prize.today(prize),
    points,
    ...discountOn(points, isFirstCard),
    rebate: {
      bonus_ids: Lib.Bonus.get_rebates_for_item(prize).map(({ id }) => id),
      rebate_discount: Lib.Prize.rebate_points(prize),
      vendor: prize.provider || prize.vendor,
    },
  } satisfies RedemptionDraft;
}

/** A new member's first gift card costs no more points than the member has. */
function discountOn(points: number, isFirstCard = false) {
  const missing = points - toPoints(Lib.Member.current.points);
  return isFirstCard && missing > 0 && !Lib.CheckPoints.has_redeemed()
    ? { discount: missing, discount_notes: 'Onboarding Gift Card after 5 installs' }
    : { discount: undefined, discount_notes: undefined };
}

/** Builds the edit of an earlier order. The member's personal data fills in what is missing. */
export const editOf = (order: RedemptionRecord, person: PersonalData) =>
  ({ ...order, ...addresseeOf(person), ...addresseeOf(order) }) as RedemptionDraft;

/** The order as it is sent. The draft itself stays unchanged, because it may have to be sent again. */
export function bodyOf({ rebate, birth_year, isFirstCard, ...order }: RedemptionDraft) {
  if (order.id) return order;
  const { data: prize = {} } = order;
  const hasOption = prize.variant || rebate?.bonus_ids.length;
  return {
    ...order,
    data: hasOption ? { ...prize.variant, ...rebate } : undefined,
    prize_type: kindOf(prize),
  };
}

/** The points that the member pays for an order. */
export const costOf = ({ points, discount }: RedemptionDraft) =>
  toPoints(points) - toPoints(discount);

/** Whether the member has enough points for an order. Earlier orders are already paid. */
export const isAffordable = (order: RedemptionDraft) =>
  Boolean(order.id) || toPoints(Lib.Member.current.points) >= costOf(order);

/** Picks the fields of the address that are filled in. */
export function addresseeOf(person: PersonalData | Addressee): Addressee {
  return Object.fromEntries(
    addressFields.filter((name) => person[name]).map((name) => [name, person[name]]),
  );
}
