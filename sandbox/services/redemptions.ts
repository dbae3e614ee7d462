/*
 * Keeps the orders of each member and takes them from purchase to delivery. A new order is priced
 * from the catalogue, checked against the member's points, put at the front of the list and paid;
 * later requests change that same stored object. Gift cards go from processing to ready to claim
 * to fulfilled, other prizes from processing to shipped, and a cancelled order gives its points
 * back. No timer watches the expiry of cards: the requests that list orders or unclaimed cards, or
 * claim cards, first refund what has expired.
 */
import { SampleClaimedGiftCards } from '../../src/devtools/samples/sampleRedemptions';
import {
  dailyPrize,
  type Prize,
  prizeIdOf,
  sweepstakes,
  type Variant,
  variantsOf,
} from '../catalog/prizes';
import { payElite } from '../elite';
import { nextId } from '../nextId';
import { refuse, type Values } from '../request';
import type { Routes } from '../routes';
import { DAY, isPast, moveTimes } from '../time';
import { isToday, type Member, perMember, pointsOfToday, type World } from '../world';
import { type Bonus, findBonus } from './bonuses';
import { sendMessage } from './messages';
import { CLOSED, isClosed } from './privateData';
import { catalogueOf } from './prizes';
import { payReferrer } from './recruits';

const PROCESSING = 2;
const CANCELLED = 6;
const READY_TO_CLAIM = 22;
const PAGE_SIZE = 20;

interface Redemption {
  id: number;
  created_at: string;
  updated_at: string;
  fulfilled_at: string | null;
  prize_type: string;
  status_cd: number;
  status: string;
  friendly_status: { status: string; notes: string };
  /**
   * The price after rebates but before the discount. The member pays points minus discount.
   */
  points: number;
  /**
   * At most as high as points, so the amount paid can't be negative.
   */
  discount: number;
  product_title: string;
  gift_card_id: number;
  prize: { id: number; name: string; [detail: string]: unknown };
  /** The ordered option, as the app sent it. */
  data: { price?: number; sku?: string; [detail: string]: unknown } | null;
  /**
   * Decides about both editing and cancelling. change() turns it off unless told otherwise.
   */
  editable: boolean;
  message: { notes: string } | string | null;
  /** Set as soon as the card is ready to be claimed. */
  claim_expires_at?: string;
  gift_card_token: string | null;
  gift_card_url: string | null;
  [field: string]: unknown;
}

/**
 * The list is kept with the newest order first: new orders go to the front, and the earlier ones
 * get older with their index. Finding the oldest waiting order depends on this.
 */
const ordersOf = perMember(({ record }) => ({
  redemptions: earlierOrders(record.redemption_count ?? 0),
}));

const stickers = perMember(() => ({ ordered: false }));

/** Orders of prizes, gift cards to claim, and orders of stickers. */
export function register(routes: Routes, world: World): void {
  routes.get('/api/v3/redemptions.json', (call) => {
    if (isClosed(call)) return CLOSED;
    const { member, params } = call;
    // Refund before reading the list, so that an expired card already shows as cancelled in this
    // answer.
    refundExpired(world, member);
    // Pages count from 1: page 2 starts at index 20 and ends at 39. A page past the end is an
    // empty list.
    const start = (params.number('page', 1) - 1) * PAGE_SIZE;
    return ordersOf(member).redemptions.slice(start, start + PAGE_SIZE);
  });

  routes.post('/api/v3/redemptions', ({ member, params }) => {
    const wanted = params.record('redemption');
    // The same route changes an existing order if the request names its id.
    if (wanted.has('id')) return edit(member, wanted);
    const order = price(member, wanted);
    if ('error' in order) return order;

    const cost = order.points - order.discount;
    // An order may use up the points exactly. The discount is already taken off here.
    if (cost > member.record.points) return { error: "You don't have enough points" };
    // Use up the rebates only after the check of the points. Otherwise a rejected order would cost
    // the member the rebates, since usableRebates() passes over completed ones.
    for (const rebate of order.rebates) rebate.completed_at = new Date().toISOString();
    const redemption = newRedemption(order, wanted);
    ordersOf(member).redemptions.unshift(redemption);
    // Free orders, such as the daily drawing, leave no entry in the points history.
    if (cost) world.credit(member, -cost, redemption.product_title, 'redemption');
    if (order.prize.prize_type !== 'Sweepstakes') countReward(world, member);
    return redemption;
  });

  routes.post('/redemptions.json', ({ member, params }) => {
    const wanted = params.record('redemption');
    const redemption = findOrder(member, wanted.number('id'));
    // Cancelling is the only change of status accepted here. Since a cancelled order is no longer
    // editable, a second request can't refund it again.
    if (wanted.number('status_cd') !== CANCELLED || !redemption.editable) {
      return { error: 'This redemption cannot be cancelled any more.' };
    }
    return cancel(world, member, redemption);
  });

  routes.get('/member/pending_redemptions.json', ({ member }) =>
    ordersOf(member).redemptions.filter(isWaiting),
  );

  const giftCards = routes.under('/api/v1/giftcards');
  giftCards.get('/unclaimed.json', ({ member, params }) => {
    if (!isPlayer(member, params)) return UNKNOWN_PLAYER;
    refundExpired(world, member);
    return ordersOf(member).redemptions.filter(isUnclaimed).map(giftCard);
  });
  giftCards.get('/claimed.json', ({ member, params }) => {
    if (!isPlayer(member, params)) return UNKNOWN_PLAYER;
    return ordersOf(member).redemptions.filter(isClaimed).map(giftCard);
  });
  giftCards.post('/claim.json', ({ member, params }) => {
    if (!isPlayer(member, params)) return UNKNOWN_PLAYER;
    refundExpired(world, member);
    // Collect the cards before claiming them. claim() changes the status that isUnclaimed looks
    // at, so filtering again afterwards would find none of them.
    const claimed = ordersOf(member).redemptions.filter(isUnclaimed);
    for (const redemption of claimed) claim(redemption);
    return claimed.map(giftCard);
  });

  routes.post('/api/v1/sticker_orders.json', ({ member, params }) => {
    const order = params.record('sticker_order');
    const needed = ['first_name', 'last_name', 'address', 'city', 'state', 'zip'];
    // Names all the missing fields in one answer, such as "city can't be blank, zip can't be
    // blank". This comes before the check for an earlier order, so an incomplete request doesn't
    // use up the member's one order.
    const missing = needed.filter((name) => !order.has(name));
    if (missing.length)
      return { errors: missing.map((name) => `${name} can't be blank`).join(', ') };
    if (stickers(member).ordered) return { errors: 'Player has already been taken' };
    stickers(member).ordered = true;
    return { id: nextId() };
  });

  routes.control({
    name: 'fulfil',
    section: 'Points and rewards',
    title: 'Fulfil the oldest order',
    run(member) {
      // The newest orders come first, so the last match is the oldest one.
      const redemption = ordersOf(member).redemptions.findLast(isWaiting);
      if (!redemption) refuse(422, 'no order is waiting');
      const isCard = redemption.prize_type === 'Giftcard';
      const notes = 'Thank you for being with us. Enjoy your reward!';
      change(redemption, { ...(isCard ? statuses.ready : statuses.shipped), message: { notes } });
      // The 14 days to claim start now, not at the time of the order. Other prizes get no end date
      // and so can't expire.
      if (isCard) redemption.claim_expires_at = new Date(Date.now() + 14 * DAY).toISOString();
      // The order was counted when it was placed. This event repeats the current count without
      // raising it.
      const { redemption_count } = member.record;
      world.sendEvent(member, 'redemption_complete', { redemption_count });
      sendMessage(world, member, isCard ? 'Gift Card Ready' : 'Reward Shipped');
      return redemption;
    },
  });
}

function cancel(world: World, member: Member, redemption: Redemption): Redemption {
  change(redemption, statuses.cancelled);
  // Refunds what was paid, not the price: 5,000 points with a discount of 1,000 give back 4,000.
  const paid = redemption.points - redemption.discount;
  if (paid) world.credit(member, paid, `Refund: ${redemption.product_title}`, 'refund');
  return redemption;
}

/** Members get back the points of cards that they have not claimed in time. */
function refundExpired(world: World, member: Member): void {
  // Cards without an end date stay unclaimed for as long as the member likes. The filters below
  // make a new list, so the changes of status in the loop don't disturb it.
  const isOver = ({ claim_expires_at: end }: Redemption) => end !== undefined && isPast(end);
  for (const redemption of ordersOf(member).redemptions.filter(isUnclaimed).filter(isOver)) {
    cancel(world, member, redemption);
  }
}

/** Counts an order, and pays the bonuses for the first one. Don't call this for entries to drawings. */
function countReward(world: World, member: Member): void {
  // The new count goes into the record before anything is paid, because payReferrer() recognizes
  // the first reward by a count of exactly 1.
  const redemption_count = (member.record.redemption_count ?? 0) + 1;
  member.record.redemption_count = redemption_count;
  world.sendEvent(member, 'redemption_complete', { redemption_count });
  payElite(world, member);
  payReferrer(world, member);
}

const UNKNOWN_PLAYER = { error: 'Player is not found with provided id.' };

/**
 * The id in the record is turned into text, because the parameter is read as text.
 */
const isPlayer = ({ record }: Member, params: Values) =>
  params.text('player_id') === String(record.player_id);

/**
 * The outcome of pricing, before anything is stored or paid. As in Redemption, points already have
 * the rebates taken off, but not the discount. The rebates are listed so that the caller can mark
 * them as used.
 */
interface Order {
  prize: Prize | typeof dailyPrize | typeof sweepstakes;
  variant?: Variant;
  points: number;
  discount: number;
  rebates: Bonus[];
}

/** Checks an order and computes its price from the catalogue. */
function price(member: Member, wanted: Values): Order | { error: string } {
  const id = wanted.number('gift_card_id');
  const catalogue = catalogueOf(member);
  // Drawings are settled here, before the search among the prizes. They have no variants, and
  // neither rebates nor discounts apply to them.
  if (wanted.text('prize_type', '') === 'Sweepstakes') {
    if (id === dailyPrize.id) return dailyEntry(member);
    const { points, end_at } = catalogue.sweepstakes;
    if (isPast(end_at)) return { error: 'This drawing has ended.' };
    return { prize: sweepstakes, points, discount: 0, rebates: [] };
  }

  const prize = catalogue.prizes.find((each) => each.id === id);
  if (!prize) return { error: 'This reward is not available any more.' };
  const data = wanted.record('data', {});
  const variants = variantsOf(prize);
  // The price must match as well as the sku, so an order made from an outdated price is turned
  // down. Without a sku, the first variant counts.
  const variant = data.has('sku')
    ? variants.find(({ sku, price }) => sku === data.text('sku') && price === data.number('price'))
    : variants[0];
  // A prize without variants passes this check and is sold at its own price.
  if (!variant && variants.length) return { error: 'This option is not available any more.' };
  const listed = variant?.earn_points ?? prize.earn_points;
  const rebates = usableRebates(member, data.list('bonus_ids', []), listed);
  // Rebates can make a prize free but not cheaper than that: 3,000 and 2,500 off a price of 5,000
  // give 0, not -500.
  const points = Math.max(0, listed - rebates.reduce((sum, rebate) => sum + rebate.points, 0));
  const discount = wanted.number('discount', 0);
  // The variant must cost exactly $5, and the member must have no counted order yet. Entries to
  // drawings don't count as orders, so they don't spoil the discount.
  const isFirstCard = variant?.price === 5 && !member.record.redemption_count;
  if (discount > 0 && !isFirstCard)
    return { error: 'The discount is for your first $5 gift card.' };
  // The discount is held between 0 and the price after rebates. A discount of 1,000 on 800 points
  // becomes 800, and a negative one, which passes the check above, becomes 0.
  return {
    prize,
    variant,
    points,
    discount: Math.min(Math.max(0, discount), points),
    rebates,
  };
}

/** The drawing of the day is free for members with enough points today. Each can enter once. */
function dailyEntry(member: Member): Order | { error: string } {
  // A cancelled entry still counts for its day, since the status isn't looked at.
  const isEntry = ({ gift_card_id, prize_type, created_at }: Redemption) =>
    gift_card_id === dailyPrize.id && prize_type === 'Sweepstakes' && isToday(member, created_at);
  if (pointsOfToday(member) < dailyPrize.award_daily_points) {
    return { error: 'Earn more points today to enter.' };
  }
  if (ordersOf(member).redemptions.some(isEntry)) return { error: 'You are already in.' };
  return { prize: dailyPrize, points: 0, discount: 0, rebates: [] };
}

/**
 * Ids are turned into numbers before duplicates are dropped, so 7 and "7" use one rebate once.
 * Unknown ids and other kinds of bonuses are left out without an error. The minimum is compared
 * with the listed price, so one rebate can't push the price below the minimum of another.
 */
const usableRebates = (member: Member, ids: unknown[], points: number) =>
  [...new Set(ids.map(Number))]
    .map((id) => findBonus(member, id))
    .filter((bonus): bonus is Bonus => bonus?.bonus_type === 'rebate')
    .filter(({ completed_at, expires_at }) => !completed_at && !isPast(expires_at))
    .filter((rebate) => (rebate.rebate_minimum_redemption_points ?? 0) <= points);

const ADDRESS = ['first_name', 'last_name', 'address', 'city', 'state', 'zip', 'phone_number'];

function newRedemption(order: Order, wanted: Values): Redemption {
  const { prize, variant, points, discount } = order;
  const { id, image, template, name, prize_type } = prize;
  // Kept as the app sent it, since giftCard() later reads the amount and the sku from here.
  const data = wanted.has('data') ? wanted.record('data').all : null;
  const now = new Date().toISOString();
  return {
    id: nextId(),
    created_at: now,
    updated_at: now,
    fulfilled_at: null,
    prize_type,
    ...statuses.processing,
    points,
    discount,
    discount_notes: wanted.text('discount_notes', ''),
    product_title: name,
    size: variant?.size ?? null,
    gift_card_id: id,
    prize: { id: prizeIdOf(prize), name, prize_type, image, provider_data: { template } },
    data,
    editable: true,
    message: null,
    gift_card_token: null,
    gift_card_token_label: null,
    gift_card_url: null,
    instructions: null,
    ...addressOf(wanted),
  };
}

/**
 * Gives all the address fields each time. An edit therefore replaces the whole address, and a
 * field left out of it becomes blank.
 */
const addressOf = (wanted: Values) =>
  Object.fromEntries(ADDRESS.map((name) => [name, wanted.text(name, '')]));

function edit(member: Member, wanted: Values) {
  const redemption = findOrder(member, wanted.number('id'));
  if (!redemption.editable) return { error: 'This redemption cannot be changed any more.' };
  // change() closes an order by default, so the permission to edit has to be renewed here.
  return change(redemption, { ...addressOf(wanted), editable: true });
}

/** Changes an order. After that, the member can't edit it any more, unless the changes allow it. */
const change = (redemption: Redemption, changes: Partial<Redemption>) =>
  Object.assign(redemption, { editable: false, updated_at: new Date().toISOString() }, changes);

/**
 * Searches the member's own orders only, so the id of someone else's order gives a 404 too.
 */
const findOrder = (member: Member, id: number) =>
  ordersOf(member).redemptions.find((redemption) => redemption.id === id) ??
  refuse(404, 'no such redemption');

/**
 * The fields that change together with a status. They are copied one level deep, so orders with
 * the same status share one friendly_status object: replace it in an order rather than changing it
 * in place.
 */
const statuses = {
  processing: {
    status_cd: PROCESSING,
    status: 'Processing',
    friendly_status: {
      status: 'Processing',
      notes: 'Good things come to those who wait! Please allow 7 to 14 days for your reward.',
    },
  },
  ready: {
    status_cd: READY_TO_CLAIM,
    status: 'Ready To Claim',
    friendly_status: { status: 'Ready to claim', notes: 'Your gift card is waiting for you.' },
  },
  shipped: {
    status_cd: 13,
    status: 'Shipped',
    friendly_status: { status: 'Shipped', notes: 'Your reward is on its way.' },
    shipping_info: 'Ground',
    tracking: '1Z 999 AA1 01 2345 6784',
  },
  cancelled: {
    status_cd: CANCELLED,
    status: 'Cancelled',
    friendly_status: { status: 'Cancelled', notes: 'Your points were refunded.' },
  },
  fulfilled: {
    status_cd: PROCESSING,
    status: 'Order Fulfilled',
    friendly_status: { status: 'Reward Fulfilled', notes: 'Enjoy your gift card!' },
  },
};

/**
 * The code alone isn't enough, because a claimed card returns to the code for processing. Its
 * fulfilled_at tells it from an order that still waits.
 */
const isWaiting = ({ status_cd, fulfilled_at }: Redemption) =>
  status_cd === PROCESSING && !fulfilled_at;
const isUnclaimed = ({ status_cd }: Redemption) => status_cd === READY_TO_CLAIM;
/**
 * One of the two is enough: some cards come with a code, others with a link.
 */
const isClaimed = ({ gift_card_token, gift_card_url }: Redemption) =>
  gift_card_token !== null || gift_card_url !== null;

const INSTRUCTIONS =
  '<ol><li>Open the shop’s app or website.</li><li>Choose “Add a gift card”.</li><li>Enter the claim code.</li></ol>';

function claim(redemption: Redemption): Redemption {
  // Takes the second group of a random UUID, which has four digits. With "9D2E", order 57 gets the
  // claim code "GC57-9D2E".
  const [, end = ''] = crypto.randomUUID().toUpperCase().split('-');
  return change(redemption, {
    ...statuses.fulfilled,
    fulfilled_at: new Date().toISOString(),
    instructions: INSTRUCTIONS,
    gift_card_token: `GC${redemption.id}-${end}`,
    gift_card_token_label: 'Claim Code',
  });
}

/**
 * The view of an order as a gift card. Its id lies 20,000 above that of the order, so order 57 is
 * card 20057, and redemption_id leads back. The amount is text with one decimal: 5 becomes "5.0",
 * and an order without data gives "0.0".
 */
function giftCard(redemption: Redemption) {
  const { id, data, created_at, updated_at } = redemption;
  return {
    id: id + 20_000,
    created_at,
    updated_at,
    redemption_id: id,
    amount: Number(data?.price ?? 0).toFixed(1),
    sku: data?.sku,
    claim_expires_at: redemption.claim_expires_at,
    redemption_instructions: redemption.instructions ?? INSTRUCTIONS,
    redemption,
  };
}

/** Claimed gift cards, two every nine days: one with a link, the other with a code. */
function earlierOrders(count: number): Redemption[] {
  return Array.from({ length: count }, (_, index) => {
    const pair = Math.floor(index / 2);
    const { redemption } = SampleClaimedGiftCards[index % 2] as (typeof SampleClaimedGiftCards)[0];
    const order = structuredClone(redemption);
    // Moves the order so that it was created nine days ago for the first pair, 18 for the second,
    // and so on. Index 5 is in pair 2: it copies the second sample, is 27 days old, and has an id
    // 4 below that of the sample.
    moveTimes(order, Date.now() - 9 * (pair + 1) * DAY - Date.parse(order.created_at));
    const id = order.id - 2 * pair;
    return { ...order, id, discount: 0 };
  });
}
