import { servers } from '../../test/servers';
import { answered, type Services, startServices } from '../../test/services';
import { noResponseText } from '../lib/server/response';
import type { PrizeRecord } from './records';

const orders = 'POST /api/v3/redemptions';
const anna = { id: 1, player_id: 11, points: 100_000, features: [] };

const cards = [
  { price: 5, earn_points: 45_000, sku: 'U1' },
  { price: 10, earn_points: 90_000, sku: 'U1' },
];
const books: PrizeRecord = {
  id: 7,
  name: 'Books',
  template: 'giftcard',
  provider: 'TangoCard',
  points: 45_000,
  cards,
};
const [five, ten] = cards;

let Lib: Services['Lib'];

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib } = startServices());
  servers.answer('GET /api/v2/member/attributes.json', anna);
  servers.answer('GET /api/v3/member/pii.json', {
    first_name: 'Anna',
    last_name: '',
    email: 'a@b',
  });
  servers.answer(orders, { id: 900, message: { notes: 'Soon' } });
  Lib.Member.set({ ...anna });
});

const sent = () => servers.received(orders).map(({ params }) => params.redemption);
const alerts = () =>
  [Lib.Modals.alert, Lib.Modals.confirm].flatMap((tell) =>
    jest.mocked(tell).mock.calls.map(([text]) => text),
  );
const routes = () => jest.mocked(Lib.Router.goto).mock.calls.map(([route]) => route as string);
const card = (value = five) => Lib.Prize.prize_with_variant(books, value);

async function begun(prize = card(), options = {}) {
  const redemption = await Lib.Redemption.start(prize, options);
  if (!redemption) throw new Error('No order was begun');
  return redemption;
}

test.each<[string, object, number, true | string]>([
  ['the order', { id: 900, message: { notes: 'Soon' }, errors: {} }, 200, true],
  ['the order and a word for the member', { id: 900, message: 'Soon' }, 200, true],
  ['a refusal', { error: 'Sold out' }, 200, 'Sold out'],
  ['a refusal in words', { message: 'Sold out' }, 200, 'Sold out'],
  [
    'errors by their fields',
    { id: null, errors: { zip: ["can't be blank"] } },
    200,
    "Zip can't be blank",
  ],
  ['a list of errors', { errors: ['Sold out', 'Try later'] }, 422, 'Sold out, Try later'],
])('an order that is answered with %s', async (_case, body, status, end) => {
  servers.answer(orders, body, status);
  const redemption = await begun();

  const presses = Promise.all([Lib.Redemption.save(redemption), Lib.Redemption.save(redemption)]);
  await answered();

  expect(await presses).toEqual([end === true, false]);
  expect(sent()).toHaveLength(1);
  expect(routes()).toEqual(end === true ? ['redemption/confirm'] : []);
  expect(alerts()).toEqual(end === true ? [] : [end]);

  // Once it has arrived, nothing sends it again; else the next press sends the same.
  servers.answer(orders, { id: 901 });
  await Lib.Redemption.save(redemption);
  expect(sent()).toEqual(Array(end === true ? 1 : 2).fill(sent()[0]));
});

const placed = (minutesAgo: number, price: number) => ({
  id: 900,
  gift_card_id: 7,
  prize: { id: 400_007 },
  data: { sku: 'U1', price },
  created_at: new Date(Date.now() - 60_000 * minutesAgo).toISOString(),
});
const unknown = expect.stringMatching(/whether your request has arrived/);

test.each<[string, unknown, number, () => object[] | undefined, boolean, unknown[]]>([
  ['an empty record; it stands among the orders', {}, 200, () => [placed(0, 5)], true, []],
  [
    'an error page; there is only an older one',
    '<html>',
    500,
    () => [placed(9, 5)],
    false,
    [noResponseText],
  ],
  [
    'an outage; there is only another card',
    { error: 'Down' },
    500,
    () => [placed(0, 10)],
    false,
    [noResponseText],
  ],
  ['silence; nobody can look', undefined, 0, () => undefined, false, [unknown]],
])('an order that is answered with %s', async (_case, body, status, list, isTaken, told) => {
  if (body === undefined) servers.silence(orders);
  else servers.answer(orders, body, status);
  const found = list();
  if (found) servers.answer('GET /api/v3/redemptions.json', found);
  const saving = Lib.Redemption.save(await begun());
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await saving).toBe(isTaken);
  expect(routes()).toEqual(isTaken ? ['redemption/confirm'] : []);
  expect(alerts()).toEqual(told);
});

test.each(['the same', 'a new'])(
  'after a lost response, %s order of the card is looked up before it is sent',
  async (which) => {
    servers.silence(orders);
    const order = await begun();
    const saving = Lib.Redemption.save(order);
    await jest.advanceTimersByTimeAsync(10_000);
    expect(await saving).toBe(false);
    servers.answer(orders, { id: 901 });
    servers.answer('GET /api/v3/redemptions.json', [placed(0, 5)]);
    const next = which === 'the same' ? order : await begun();
    // The first order has been paid.
    Lib.Member.set({ ...anna, points: 0 });
    expect(await Lib.Redemption.save(next)).toBe(true);
    expect(sent()).toHaveLength(1);
  },
);

test.each([
  ['at once', 0, 1],
  ['five minutes later', 300_000, 2],
])(
  'after the app was closed during an order, the same card is ordered %s',
  async (_case, pause, times) => {
    servers.silence(orders);
    Lib.Redemption.save(await begun());
    await answered();
    const arrived = [placed(0, 5)];
    await jest.advanceTimersByTimeAsync(pause);
    ({ Lib } = startServices());
    Lib.Member.set({ ...anna });
    servers.answer(orders, { id: 901 });
    servers.answer('GET /api/v3/redemptions.json', arrived);
    expect(await Lib.Redemption.save(await begun())).toBe(true);
    expect(sent()).toHaveLength(times);
  },
);

test.each([
  ['a refusal', { error: 'Too late' }, 200, /contact support/],
  ['an outage', '<html>', 502, noResponseText],
])('a cancellation that is answered with %s', async (_case, body, status, text) => {
  servers.answer('POST /redemptions.json', body, status);
  servers.answer('GET /api/v3/redemptions.json', [{ id: 1, status_cd: 2 }]);
  Lib.Modals.fork = (_headline, _text, [yes]) => yes?.callback?.();
  const cancelling = Lib.Redemption.cancel({ id: 1 });
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await cancelling).toBe(false);
  expect(alerts()).toEqual([expect.stringMatching(text)]);
});

test('a cancellation is not looked for without end when the server repeats its last page', async () => {
  servers.silence('POST /redemptions.json');
  servers.answer('GET /api/v3/redemptions.json', [{ id: 2 }]);
  Lib.Modals.fork = (_headline, _text, [yes]) => yes?.callback?.();
  const cancelling = Lib.Redemption.cancel({ id: 1 });
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await cancelling).toBe(false);
  expect(alerts()).toEqual([expect.stringContaining('could not find out')]);
});

test('a drawing that nobody knows about is not paid for again by the next press', async () => {
  servers.silence(orders);
  const drawing: PrizeRecord = { id: 7, prize_type: 'Sweepstakes', points: 500 };
  const entering = Lib.Redemption.enter(drawing);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await entering).toBe(false);
  servers.answer(orders, { id: 901 });
  servers.answer('GET /api/v3/redemptions.json', [placed(0, 5)]);
  expect(await Lib.Redemption.enter(drawing)).toBe(true);
  expect(sent()).toHaveLength(1);
  expect(await Lib.Redemption.enter(drawing)).toBe(true);
  expect(sent()).toHaveLength(2);
});

test('who has to enter a code first is asked for it, and has ordered nothing', async () => {
  servers.answer(orders, { status: 'unauthorized' });
  expect(await Lib.Redemption.save(await begun())).toBe(false);
  expect(Lib.Modals.component).toHaveBeenCalledTimes(1);
  expect(routes()).toEqual([]);
});

test('an order tells the price on screen, the option, and only the data it needs', async () => {
  await Lib.Redemption.save(await begun());
  expect(sent()).toEqual([
    {
      first_name: 'Anna',
      enable_gift_card_claim: true,
      redeemable_type: 'Prize',
      gift_card_id: 7,
      points: 45_000,
      prize_type: 'Giftcard',
      notes: 'Books - $5',
      data: expect.objectContaining({ sku: 'U1', price: 5, bonus_ids: [], vendor: 'TangoCard' }),
    },
  ]);
});

test('of two orders that are begun the newer one counts, whichever answer comes last', async () => {
  const answers: ((person: object) => void)[] = [];
  jest
    .spyOn(Lib.Member, 'fetchPII')
    .mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const older = Lib.Redemption.start(card(five));
  const newer = Lib.Redemption.start(card(ten));
  const flow = Lib.Redemption.open();
  answers[1]?.({});
  answers[0]?.({});

  expect(await older).toBeUndefined();
  expect(await newer).toMatchObject({ points: 90_000 });
  expect(await flow).toBe(await newer);
});

test('a choice that counts late leaves the order on screen alone', async () => {
  Lib.Prize.choose(card(five));
  Lib.Prize.choose(card(ten));
  Lib.Prize.redeem();
  const onScreen = await Lib.Redemption.open();
  await jest.advanceTimersByTimeAsync(2000);
  expect(Lib.Prize.chosen().price).toBe(10);
  expect(onScreen).toMatchObject({ points: 45_000, data: { price: 5 } });
  // The next one is for the new choice.
  expect(await Lib.Redemption.open()).toMatchObject({ points: 90_000 });
});

test('a second order has its own price, and neither the discount nor the end of the first', async () => {
  const whenPlaced = jest.fn();
  Lib.Member.current.points = 30_000;
  Lib.Redemption.start(card(five), { isFirstCard: true, whenPlaced });
  const first = await Lib.Redemption.open();
  if (first) await Lib.Redemption.save(first);
  expect(whenPlaced).toHaveBeenCalledTimes(1);
  expect(routes()).toEqual([]);

  Lib.Prize.choose(card(ten));
  const second = await Lib.Redemption.open();
  if (second) await Lib.Redemption.save(second);
  expect(sent()).toMatchObject([{ points: 45_000, discount: 15_000 }, { points: 90_000 }]);
  expect(sent()[1]).not.toHaveProperty('discount');
  expect(whenPlaced).toHaveBeenCalledTimes(1);
  expect(routes()).toEqual(['redemption/confirm']);
});

test('an order that was begun with a discount waits for the member, any other ends with its flow', async () => {
  Lib.Member.current.points = 30_000;
  await begun(card(), { isFirstCard: true });
  Lib.Redemption.giveUp();
  expect(Lib.Redemption.processing).toMatchObject({ discount: 15_000 });
  Lib.Redemption.giveUp(true);
  expect(Lib.Redemption.processing).toBeNull();
  await begun();
  Lib.Redemption.giveUp();
  expect(Lib.Redemption.processing).toBeNull();
});

test('the first card never costs more than the member has by now', async () => {
  Lib.Member.current.points = 30_000;
  const order = await begun(card(), { isFirstCard: true });
  Lib.Member.current.points = 41_500;
  expect(await Lib.Redemption.open()).toMatchObject({ points: 45_000, discount: 3500 });
  Lib.Member.current.points = 45_500;
  // What was on screen is not what would be paid.
  expect(await Lib.Redemption.save(order)).toBe(false);
  expect(alerts()).toEqual(['It costs 45,000 points now.']);
  await Lib.Redemption.save(order);
  expect(sent()).toHaveLength(1);
  expect(sent()[0]).not.toHaveProperty('discount');
});

test('an order that comes while another one is on its way is told to wait', async () => {
  const first = await begun();
  const second = await begun(card(ten));
  const answers = Promise.all([Lib.Redemption.save(first), Lib.Redemption.save(second)]);
  expect(await answers).toEqual([true, false]);
  expect(alerts()).toEqual([expect.stringMatching(/still on its way/)]);
});

test('a rebate counts for one order, also while the server still lists it', async () => {
  servers.answer('GET /bonuses/available.json', [
    { id: 3, bonus_type: 'rebate', vendor: 'all_vendors', points: 9000 },
  ]);
  await Lib.Bonus.init();
  await Lib.Redemption.save(await begun());
  expect(sent()).toMatchObject([{ points: 36_000, data: { bonus_ids: [3] } }]);
  await Lib.Bonus.init();
  expect(Lib.Prize.discounted_points(card())).toBe(45_000);
});

test('without a word about the personal data an order waits for them, after a refusal it goes without', async () => {
  const person = 'GET /api/v3/member/pii.json';
  servers.answer(person, '<html>', 500);
  expect(await Lib.Redemption.start(card())).toBeUndefined();
  servers.answer(person, { status: 'unauthorized' });
  expect(await Lib.Redemption.start(card())).toMatchObject({ points: 45_000 });
});

test('a drawing that is the chosen reward is entered on its own screen', async () => {
  Lib.Prize.choose({ id: 5, prize_type: 'Sweepstakes', points: 500 });
  expect(await Lib.Redemption.open()).toBeUndefined();
  expect(routes()).toEqual(['sweepstakesDetail']);
});

test('an order of the past is sent as it was, also when its points are spent', async () => {
  Lib.Member.current.points = 0;
  const past = {
    id: 5,
    prize_type: 'Gear',
    data: { sku: 'F1' },
    points: 90_000,
    last_name: 'Field',
    address: '1 Main Street',
    city: 'Ash',
    state: 'WA',
    zip: '98101',
    phone_number: '2065551234',
  } as const;
  await Lib.Redemption.save(await begun({ id: 7 }, { edited: past }));
  expect(sent()).toEqual([{ ...past, first_name: 'Anna' }]);
  expect(routes()).toEqual(['redemptions']);
});

test('nothing is ordered with too few points, or without a prize', async () => {
  Lib.Member.current.points = 44_999;
  expect(await Lib.Redemption.save(await begun())).toBe(false);
  expect(alerts()).toEqual(["You don't have enough points"]);
  Lib.Redemption.giveUp();
  await Lib.Redemption.open();
  Lib.Prize.redeem();
  expect(routes()).toEqual(['prizes', 'prizes']);
  expect(sent()).toEqual([]);
});

test('another member finds no order of the former one', async () => {
  await Lib.Redemption.save(await begun());
  await begun(card(ten));
  Lib.Member.set({ ...anna, id: 2 });
  expect(Lib.Redemption).toMatchObject({ processing: null, placed: null });
});

test('the drawing of the day is entered once and for nothing, and only an accepted entry counts', async () => {
  const today = { ...anna, daily_points: 6000 };
  servers.answer('GET /api/v2/member/attributes.json', today);
  Lib.Member.set({ ...today });
  Lib.Prize.daily = { id: 9, prize_type: 'Sweepstakes', points: 5000, award_daily_points: 5000 };
  servers.answer('GET /bonuses/available.json', [
    { id: 3, bonus_type: 'rebate', vendor: 'all_vendors', points: 9000 },
  ]);
  await Lib.Bonus.init();
  servers.answer(orders, { error: 'Try again' });
  expect(await Lib.Prize.redeem_daily()).toBe(false);
  expect(Lib.Prize.can_redeem_daily()).toBe(true);

  servers.answer(orders, { id: 901 });
  const presses = Promise.all([Lib.Prize.redeem_daily(), Lib.Prize.redeem_daily()]);
  expect(await presses).toEqual([true, false]);
  expect(Lib.Prize.can_redeem_daily()).toBe(false);
  expect(sent()).toMatchObject([{ points: 0 }, { points: 0, prize_type: 'Sweepstakes' }]);
  // The rebate is kept for a reward.
  expect(sent()[1]).not.toHaveProperty('data.bonus_ids');
  expect(routes()).toEqual(['redemption/confirmSweepstakes']);
});

test('an entry of today that is among the orders already is not sent again', async () => {
  Lib.Member.set({ ...anna, daily_points: 6000 });
  Lib.Prize.daily = { id: 9, prize_type: 'Sweepstakes', award_daily_points: 5000 };
  const entry = {
    id: 1,
    gift_card_id: 9,
    prize: { id: 400_009 },
    points: 0,
    created_at: new Date().toISOString(),
  };
  servers.answer('GET /api/v3/redemptions.json', [entry]);
  expect(await Lib.Prize.redeem_daily()).toBe(true);
  expect(Lib.Prize.can_redeem_daily()).toBe(false);
  expect(sent()).toEqual([]);
});

test('a late refusal of orders does not close what the member has opened meanwhile', async () => {
  const replies: ((body: unknown) => void)[] = [];
  jest.spyOn(Lib.Remote, 'get').mockImplementation(
    () =>
      new Promise((resolve) => {
        replies.push((body) => resolve({ body, status: 200, failed: false } as never));
      }),
  );
  const asked = [Lib.Redemption.index(), Lib.Redemption.index()];
  replies[1]?.([{ id: 1 }]);
  replies[0]?.({ status: 'unauthorized' });
  await Promise.all(asked);
  expect(Lib.JWT.isAuthorized()).toBe(true);
});

test.each([
  [[{ id: 1 }], true],
  [[], false],
  [{ status: 'unauthorized' }, false],
])('the list of orders %j', async (list, isAuthorized) => {
  servers.answer('GET /api/v3/redemptions.json', list);
  const orders = await Lib.Redemption.index();
  expect(orders).toEqual(Array.isArray(list) ? list : undefined);
  expect(Lib.JWT.isAuthorized()).toBe(isAuthorized);
});
