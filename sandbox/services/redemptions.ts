import { refuse, Values } from '../request';
import type { Routes } from '../routes';
import { DAY } from '../time';
import { type Member, perMember, pointsOfToday, type World } from '../world';
import { type Bonus, findBonus } from './bonuses';
import { findPrize, type Prize, type Variant, variantsOf } from './prizeCatalog';
import { dailyPrize } from './prizes';

const PROCESSING = 2;
const CANCELLED = 6;
const READY_TO_CLAIM = 22;
const PAGE = 20;

interface Redemption {
  id: number;
  created_at: string;
  fulfilled_at: string | null;
  prize_type: string;
  status_cd: number;
  status: string;
  friendly_status: { status: string; notes: string };
  points: number;
  discount: number;
  product_title: string;
  prize: { id: number; name: string; title: string; image: unknown; template?: string };
  data: { price?: number; sku?: string; image: unknown; name: string; [detail: string]: unknown };
  editable: boolean;
  message: string | null;
  gift_card_token: string | null;
  gift_card_url: string | null;
  [field: string]: unknown;
}

const ordersOf = perMember((member) => ({
  redemptions: member.record.redemption_count ? [earlierOrder()] : ([] as Redemption[]),
}));

let lastId = 288_200;

/** Orders of prizes, from the checks of the price to the code of a gift card. */
export function register(routes: Routes, world: World): void {
  routes.get('/api/v3/redemptions.json', ({ member, params }) => {
    const start = (params.number('page', 1) - 1) * PAGE;
    return ordersOf(member).redemptions.slice(start, start + PAGE);
  });

  routes.post('/api/v3/redemptions', ({ member, params }) => {
    const wanted = params.record('redemption');
    if (wanted.has('id')) return edit(member, wanted);
    const order = price(member, wanted);
    if ('error' in order) return order;

    const cost = order.points - order.discount;
    if (cost > member.record.points) return { error: "You don't have enough points" };
    for (const rebate of order.rebates) rebate.completed_at = new Date().toISOString();
    const redemption = newRedemption(order, wanted);
    ordersOf(member).redemptions.unshift(redemption);
    member.record.redemption_count = (member.record.redemption_count ?? 0) + 1;
    if (cost) world.credit(member, -cost, redemption.product_title, 'redemption');
    const { redemption_count } = member.record;
    world.tell(member, 'redemption_complete', { redemption_count }, 'player');
    return redemption;
  });

  routes.post('/redemptions.json', ({ member, params }) => {
    const wanted = params.record('redemption');
    const redemption = findOrder(member, wanted.number('id'));
    if (wanted.number('status_cd') !== CANCELLED || !redemption.editable) {
      return { error: 'This redemption cannot be cancelled any more.' };
    }
    Object.assign(redemption, { ...statuses.cancelled, editable: false });
    const paid = redemption.points - redemption.discount;
    if (paid) world.credit(member, paid, `Refund: ${redemption.product_title}`, 'refund');
    return redemption;
  });

  routes.get('/member/pending_redemptions.json', ({ member }) =>
    ordersOf(member).redemptions.filter(({ status_cd }) => status_cd === PROCESSING),
  );

  const giftCards = routes.under('/api/v1/giftcards');
  giftCards.get('/unclaimed.json', ({ member, params }) => {
    if (!isPlayer(member, params)) return UNKNOWN_PLAYER;
    return ordersOf(member).redemptions.filter(isUnclaimed).map(giftCard);
  });
  giftCards.get('/claimed.json', ({ member, params }) => {
    if (!isPlayer(member, params)) return UNKNOWN_PLAYER;
    return ordersOf(member).redemptions.filter(isClaimed).map(giftCard);
  });
  giftCards.post('/claim.json', ({ member, params }) => {
    if (!isPlayer(member, params)) return UNKNOWN_PLAYER;
    const claimed = ordersOf(member).redemptions.filter(isUnclaimed);
    for (const redemption of claimed) claim(redemption);
    return claimed.map(giftCard);
  });

  const stickers = perMember(() => ({ ordered: false }));
  routes.post('/api/v1/sticker_orders.json', ({ member, params }) => {
    const order = params.record('sticker_order');
    const needed = ['first_name', 'last_name', 'address', 'city', 'state', 'zip'];
    const missing = needed.filter((name) => !order.has(name));
    if (missing.length)
      return { errors: missing.map((name) => `${name} can't be blank`).join(', ') };
    if (stickers(member).ordered) return { errors: 'Player has already been taken' };
    stickers(member).ordered = true;
    return { status: 'success' };
  });

  routes.control({
    name: 'fulfil',
    title: 'Fulfil the oldest order that waits',
    run(member) {
      const { redemptions } = ordersOf(member);
      const redemption = redemptions.findLast(({ status_cd }) => status_cd === PROCESSING);
      if (!redemption) refuse(422, 'no order waits');
      Object.assign(redemption, { editable: false });
      if (redemption.prize_type === 'Giftcard') Object.assign(redemption, statuses.ready);
      else Object.assign(redemption, statuses.shipped, { tracking: '1Z 999 AA1 01 2345 6784' });
      const { redemption_count } = member.record;
      world.tell(member, 'redemption_complete', { redemption_count }, 'player');
      return redemption;
    },
  });
}

const UNKNOWN_PLAYER = { error: 'Player is not found with provided id.' };

const isPlayer = ({ record }: Member, params: Values) =>
  params.text('player_id') === String(record.player_id);

interface Order {
  prize: Prize | typeof dailyPrize;
  variant?: Variant;
  points: number;
  discount: number;
  rebates: Bonus[];
}

/** What the order costs, by our own prices. */
function price(member: Member, wanted: Values): Order | { error: string } {
  const id = wanted.number('gift_card_id');
  if (id === dailyPrize.id) return dailyEntry(member);

  const prize = findPrize(id);
  if (!prize) return { error: 'This reward is not available any more.' };
  const data = wanted.record('data', {});
  const variant =
    variantsOf(prize).find(
      ({ sku, price }) => sku === data.text('sku', '') && price === data.number('price', 0),
    ) ?? variantsOf(prize)[0];
  const listed = variant?.earn_points ?? prize.earn_points;
  const rebates = usableRebates(member, data.list('bonus_ids', []), listed);
  const points = Math.max(0, listed - rebates.reduce((sum, rebate) => sum + rebate.points, 0));
  const discount = wanted.number('discount', 0);
  const isFirstCard = variant?.price === 5 && !ordersOf(member).redemptions.length;
  if (discount > 0 && !isFirstCard)
    return { error: 'The discount is for your first $5 gift card.' };
  return { prize, variant, points, discount: Math.min(Math.max(0, discount), points), rebates };
}

/** The drawing of the day costs nothing but a good day, and takes one entry. */
function dailyEntry(member: Member): Order | { error: string } {
  const isEntry = ({ prize, created_at }: Redemption) =>
    prize.id === dailyPrize.id && new Date(created_at).toDateString() === new Date().toDateString();
  if (pointsOfToday(member) < dailyPrize.award_daily_points) {
    return { error: 'Earn more points today to enter.' };
  }
  if (ordersOf(member).redemptions.some(isEntry)) return { error: 'You are already in.' };
  return { prize: dailyPrize, points: 0, discount: 0, rebates: [] };
}

const usableRebates = (member: Member, ids: unknown[], points: number) =>
  [...new Set(ids.map(Number))]
    .map((id) => findBonus(member, id))
    .filter((bonus): bonus is Bonus => bonus?.bonus_type === 'rebate')
    .filter(({ completed_at, expires_at }) => !completed_at && Date.parse(expires_at) > Date.now())
    .filter((rebate) => (rebate.rebate_minimum_redemption_points ?? 0) <= points);

const ADDRESS = ['first_name', 'last_name', 'address', 'city', 'state', 'zip', 'phone_number'];

function newRedemption({ prize, variant, points, discount }: Order, wanted: Values): Redemption {
  lastId += 1;
  const { id, image, template } = prize;
  const title = prize.name ?? '';
  const name = variant
    ? `${title} - ${variant.title ?? variant.size ?? `$${variant.price}`}`
    : title;
  return {
    id: lastId,
    created_at: new Date().toISOString(),
    fulfilled_at: null,
    prize_type: prize.prize_type ?? 'Giftcard',
    ...statuses.processing,
    points,
    discount,
    discount_notes: wanted.text('discount_notes', ''),
    product_title: title,
    prize: { id: id ?? 0, name: title, title, image, template },
    data: { ...wanted.record('data', {}).all, ...variant, image, name, template },
    editable: true,
    message: null,
    gift_card_token: null,
    gift_card_token_label: null,
    gift_card_url: null,
    ...addressOf(wanted),
  };
}

const addressOf = (wanted: Values) =>
  Object.fromEntries(ADDRESS.map((name) => [name, wanted.text(name, '')]));

function edit(member: Member, wanted: Values) {
  const redemption = findOrder(member, wanted.number('id'));
  if (!redemption.editable) return { error: 'This redemption cannot be changed any more.' };
  return Object.assign(redemption, addressOf(wanted));
}

const findOrder = (member: Member, id: number) =>
  ordersOf(member).redemptions.find((redemption) => redemption.id === id) ??
  refuse(404, 'no such redemption');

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

const isUnclaimed = ({ status_cd }: Redemption) => status_cd === READY_TO_CLAIM;
const isClaimed = ({ gift_card_token }: Redemption) => gift_card_token !== null;

function claim(redemption: Redemption, fulfilled_at = new Date().toISOString()): Redemption {
  const [, end = ''] = crypto.randomUUID().toUpperCase().split('-');
  return Object.assign(redemption, statuses.fulfilled, {
    fulfilled_at,
    editable: false,
    gift_card_token: `GC${redemption.id}-${end}`,
    gift_card_token_label: 'Claim Code',
  });
}

function giftCard(redemption: Redemption) {
  const { id, data, prize } = redemption;
  return {
    id: id + 20_000,
    amount: data.price ?? 0,
    sku: data.sku,
    image: prize.image,
    name: prize.name,
    redemption_instructions:
      '<ol><li>Open the shop’s app or website.</li><li>Choose “Add a gift card”.</li><li>Enter the claim code.</li></ol>',
    redemption,
  };
}

/** A settled member has ordered before, and claimed it. */
function earlierOrder(): Redemption {
  const prize = findPrize(75014);
  if (!prize) throw new Error('The prize of the first order is gone');
  const order = { prize, variant: prize.cards?.[0], points: 45_000, discount: 0, rebates: [] };
  const ago = (days: number) => new Date(Date.now() - days * DAY).toISOString();
  return { ...claim(newRedemption(order, new Values({})), ago(4)), created_at: ago(9) };
}
