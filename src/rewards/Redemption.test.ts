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

async function started(prize = card(), options = {}) {
  const redemption = await Lib.Redemption.start(prize, options);
  if (!redemption) throw new Error('No order was started');
  return redemption;
}

test.each<[string, object, number, true | string]>([
  ['the order', { id: 900, message: { notes: 'Soon' }, errors: {} }, 200, true],
  ['the order with a message to the member', { id: 900, message: 'Soon' }, 200, true],
  ['a refusal', { error: 'Sold out' }, 200, 'Sold out'],
  ['a refusal in the message', { message: 'Sold out' }, 200, 'Sold out'],
  [
    'errors of single fields',
    { id: null, errors: { zip: ["can't be blank"] } },
    200,
    "Zip can't be blank",
  ],
  ['a list of errors', { errors: ['Sold out', 'Try later'] }, 422, 'Sold out, Try later'],
])('an order whose response is %s', async (_case, body, status, end) => {
  servers.answer(orders, body, status);
  const redemption = await started();

  const presses = Promise.all([Lib.Redemption.save(redemption), Lib.Redemption.save(redemption)]);
  await answered();

  expect(await presses).toEqual([end === true, false]);
  expect(sent()).toHaveLength(1);
  expect(routes()).toEqual(end === true ? ['redemption/confirm'] : []);
  expect(alerts()).toEqual(end === true ? [] : [end]);

  // An accepted order is never sent again. After a refusal, the next press sends the same order.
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
  ['an empty record, and the look-up finds it', {}, 200, () => [placed(0, 5)], true, []],
  [
    'an error page, and the look-up finds an older order only',
    '<html>',
    500,
    () => [placed(9, 5)],
    false,
    [noResponseText],
  ],
  [
    'an outage, and the look-up finds another card only',
    { error: 'Down' },
    500,
    () => [placed(0, 10)],
    false,
    [noResponseText],
  ],
  ['lost, and the look-up fails', undefined, 0, () => undefined, false, [unknown]],
])('an order whose response is %s', async (_case, body, status, list, isAccepted, told) => {
  if (body === undefined) servers.silence(orders);
  else servers.answer(orders, body, status);
  const found = list();
  if (found) servers.answer('GET /api/v3/redemptions.json', found);
  const saving = Lib.Redemption.save(await started());
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await saving).toBe(isAccepted);
  expect(routes()).toEqual(isAccepted ? ['redemption/confirm'] : []);
  expect(alerts()).toEqual(told);
});

test.each(['the first', 'a new'])(
  'after a lost response, %s order of the same card is looked up before it is sent',
  async (which) => {
    servers.silence(orders);
    const order = await started();
    const saving = Lib.Redemption.save(order);
    await jest.advanceTimersByTimeAsync(10_000);
    expect(await saving).toBe(false);
    servers.answer(orders, { id: 901 });
    servers.answer('GET /api/v3/redemptions.json', [placed(0, 5)]);
    const next = which === 'the first' ? order : await started();
    // The first order has been paid.
    Lib.Member.set({ ...anna, points: 0 });
    expect(await Lib.Redemption.save(next)).toBe(true);
    expect(sent()).toHaveLength(1);
  },
);

test.each([
  ['at once', 0, 1],
  ['five minutes later', 300_000, 1],
  ['the next day', 86_400_000, 2],
])(
  'the same card is ordered %s after the app was closed during the first order',
  async (_case, pause, times) => {
    servers.silence(orders);
    Lib.Redemption.save(await started());
    await answered();
    const arrived = [placed(0, 5)];
    await jest.advanceTimersByTimeAsync(pause);
    ({ Lib } = startServices());
    Lib.Member.set({ ...anna });
    servers.answer(orders, { id: 901 });
    servers.answer('GET /api/v3/redemptions.json', arrived);
    expect(await Lib.Redemption.save(await started())).toBe(true);
    expect(sent()).toHaveLength(times);
  },
);

test.each([
  ['a refusal', { error: 'Too late' }, 200, /contact support/],
  ['an outage', '<html>', 502, noResponseText],
])('a cancellation whose response is %s', async (_case, body, status, text) => {
  servers.answer('POST /redemptions.json', body, status);
  servers.answer('GET /api/v3/redemptions.json', [{ id: 1, status_cd: 2 }]);
  Lib.Modals.fork = (_headline, _text, [yes]) => yes?.callback?.();
  const cancelling = Lib.Redemption.cancel({ id: 1 });
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await cancelling).toBe(false);
  expect(alerts()).toEqual([expect.stringMatching(text)]);
});

test('the look-up of a cancellation ends when the server repeats its last page', async () => {
  servers.silence('POST /redemptions.json');
  servers.answer('GET /api/v3/redemptions.json', [{ id: 2 }]);
  Lib.Modals.fork = (_headline, _text, [yes]) => yes?.callback?.();
  const cancelling = Lib.Redemption.cancel({ id: 1 });
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await cancelling).toBe(false);
  expect(alerts()).toEqual([expect.stringContaining('could not find out')]);
});

test.each<[string, object, number]>([
  ['a cancelled order', { status_cd: 6 }, 0],
  ['an order of the day before', {}, 86_400_000],
])(
  'after a lost response, %s does not keep a member from another one',
  async (_case, fields, pause) => {
    servers.silence(orders);
    const saving = Lib.Redemption.save(await started());
    await jest.advanceTimersByTimeAsync(10_000);
    expect(await saving).toBe(false);
    servers.answer(orders, { id: 901 });
    servers.answer('GET /api/v3/redemptions.json', [{ ...placed(0, 5), ...fields }]);
    await jest.advanceTimersByTimeAsync(60_000 + pause);
    expect(await Lib.Redemption.save(await started())).toBe(true);
    expect(sent()).toHaveLength(2);
  },
);

test('a lost order is not taken for the same card that was ordered just before', async () => {
  await Lib.Redemption.save(await started());
  servers.silence(orders);
  servers.answer('GET /api/v3/redemptions.json', [placed(0, 5)]);
  const saving = Lib.Redemption.save(await started());
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await saving).toBe(false);
});

test('the entry to a drawing is not paid twice after a lost response', async () => {
  servers.silence(orders);
  const drawing: PrizeRecord = { id: 7, prize_type: 'Sweepstakes', points: 500 };
  const card = { ...placed(0, 5), prize_type: 'Giftcard' };
  servers.answer('GET /api/v3/redemptions.json', [card]);
  const entering = Lib.Redemption.enter(drawing);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await entering).toBe(false);
  servers.answer(orders, { id: 901 });
  const entry = { ...card, id: 902, prize_type: 'Sweepstakes' };
  servers.answer('GET /api/v3/redemptions.json', [card, entry]);
  expect(await Lib.Redemption.enter(drawing)).toBe(true);
  expect(sent()).toHaveLength(1);
  expect(await Lib.Redemption.enter(drawing)).toBe(true);
  expect(sent()).toHaveLength(2);
});

test('an order that needs a code first asks for it', async () => {
  servers.answer(orders, { status: 'unauthorized' });
  expect(await Lib.Redemption.save(await started())).toBe(false);
  expect(Lib.Modals.component).toHaveBeenCalledTimes(1);
  expect(routes()).toEqual([]);
});

test('an order contains the price, the option and no more personal data than needed', async () => {
  await Lib.Redemption.save(await started());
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

test('of two started orders the newer one counts, whichever response arrives last', async () => {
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

test.each([
  ['starts again', () => undefined],
  ['replaces the edit of an earlier one', () => Lib.Redemption.start({}, { edited: { id: 5 } })],
])('an order that was left while it loaded never %s', async (_case, startNext) => {
  Lib.Prize.choose(card());
  const late = new Promise<object>((resolve) => setTimeout(resolve, 5000, {}));
  jest.spyOn(Lib.Member, 'fetchPII').mockReturnValueOnce(late);
  Lib.Redemption.start(card());
  const flow = Lib.Redemption.open();
  Lib.Redemption.giveUp();
  const next = await startNext();
  await jest.advanceTimersByTimeAsync(5000);
  expect(await flow).toBeUndefined();
  expect(Lib.Redemption.processing).toBe(next ?? null);
});

test('a delayed choice does not change the order on the screen', async () => {
  Lib.Prize.choose(card(five));
  Lib.Prize.choose(card(ten));
  Lib.Prize.redeem();
  const onScreen = await Lib.Redemption.open();
  await jest.advanceTimersByTimeAsync(2000);
  expect(Lib.Prize.chosen().price).toBe(10);
  expect(onScreen).toMatchObject({ points: 45_000, data: { price: 5 } });
  // The next order is for the new choice.
  expect(await Lib.Redemption.open()).toMatchObject({ points: 90_000 });
});

test('a second order has neither the discount nor the callback of the first one', async () => {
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

test('closing the flow forgets an order, unless it has a discount', async () => {
  Lib.Member.current.points = 30_000;
  await started(card(), { isFirstCard: true });
  Lib.Redemption.giveUp();
  expect(Lib.Redemption.processing).toMatchObject({ discount: 15_000 });
  Lib.Redemption.giveUp(true);
  expect(Lib.Redemption.processing).toBeNull();
  await started();
  Lib.Redemption.giveUp();
  expect(Lib.Redemption.processing).toBeNull();
});

test('the first card costs no more than the member has', async () => {
  Lib.Member.current.points = 30_000;
  const order = await started(card(), { isFirstCard: true });
  Lib.Member.current.points = 41_500;
  expect(await Lib.Redemption.open()).toMatchObject({ points: 45_000, discount: 3500 });
  Lib.Member.current.points = 45_500;
  // The price on the screen is out of date.
  expect(await Lib.Redemption.save(order)).toBe(false);
  expect(alerts()).toEqual(['It costs 45,000 points now.']);
  await Lib.Redemption.save(order);
  expect(sent()).toHaveLength(1);
  expect(sent()[0]).not.toHaveProperty('discount');
});

test('a second order has to wait while the first one is being sent', async () => {
  const first = await started();
  const second = await started(card(ten));
  const answers = Promise.all([Lib.Redemption.save(first), Lib.Redemption.save(second)]);
  expect(await answers).toEqual([true, false]);
  expect(alerts()).toEqual([expect.stringMatching(/still on its way/)]);
});

test('a rebate counts for one order only, even if the server still lists it', async () => {
  servers.answer('GET /bonuses/available.json', [
    { id: 3, bonus_type: 'rebate', vendor: 'all_vendors', points: 9000 },
  ]);
  await Lib.Bonus.init();
  await Lib.Redemption.save(await started());
  expect(sent()).toMatchObject([{ points: 36_000, data: { bonus_ids: [3] } }]);
  await Lib.Bonus.init();
  expect(Lib.Prize.discounted_points(card())).toBe(45_000);
});

test('an order waits for personal data, and is sent without when the server keeps it closed', async () => {
  const person = 'GET /api/v3/member/pii.json';
  servers.answer(person, '<html>', 500);
  expect(await Lib.Redemption.start(card())).toBeUndefined();
  servers.answer(person, { status: 'unauthorized' });
  expect(await Lib.Redemption.start(card())).toMatchObject({ points: 45_000 });
});

test('an order that waits for a lost response with the personal data loads when its screen asks again', async () => {
  jest.spyOn(Lib.Member, 'fetchPII').mockReturnValueOnce(new Promise(() => {}));
  Lib.Redemption.start(card());
  Lib.Redemption.open();
  expect(await Lib.Redemption.open()).toMatchObject({ first_name: 'Anna', points: 45_000 });
});

test.each([
  ['drawing', 'Sweepstakes', 'sweepstakesDetail'],
  ["piece of gear, which can't be delivered,", 'Gear', 'gearDetail'],
] as const)(
  'a chosen %s opens its own screen in place of an order',
  async (_case, prize_type, screen) => {
    Lib.Prize.choose({ id: 5, prize_type, points: 500 });
    expect(await Lib.Redemption.open()).toBeUndefined();
    expect(routes()).toEqual([screen]);
  },
);

test('an earlier order can be edited without having its points again', async () => {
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
  await Lib.Redemption.save(await started({ id: 7 }, { edited: past }));
  expect(sent()).toEqual([{ ...past, first_name: 'Anna' }]);
  expect(routes()).toEqual(['redemptions']);
});

test('nothing is ordered with too few points or without a prize', async () => {
  Lib.Member.current.points = 44_999;
  expect(await Lib.Redemption.save(await started())).toBe(false);
  expect(alerts()).toEqual(["You don't have enough points"]);
  Lib.Redemption.giveUp();
  await Lib.Redemption.open();
  Lib.Prize.redeem();
  expect(routes()).toEqual(['prizes', 'prizes']);
  expect(sent()).toEqual([]);
});

test('an account switch forgets the orders', async () => {
  await Lib.Redemption.save(await started());
  await started(card(ten));
  Lib.Member.set({ ...anna, id: 2 });
  expect(Lib.Redemption).toMatchObject({ processing: null, placed: null });
});

test('the daily giveaway is entered once and for free, and only an accepted entry counts', async () => {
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
  // The rebate is not used up.
  expect(sent()[1]).not.toHaveProperty('data.bonus_ids');
  expect(routes()).toEqual(['redemption/confirmSweepstakes']);
});

test('an entry of today that the server already has is not sent again', async () => {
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

test('a late refusal does not close personal data that was opened meanwhile', async () => {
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
])('the response %j to a request for orders', async (list, isAuthorized) => {
  servers.answer('GET /api/v3/redemptions.json', list);
  const orders = await Lib.Redemption.index();
  expect(orders).toEqual(Array.isArray(list) ? list : undefined);
  expect(Lib.JWT.isAuthorized()).toBe(isAuthorized);
});
