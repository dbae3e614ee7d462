import { servers } from '../../test/servers';
import { answered, type Services, startServices } from '../../test/services';
import type { MemberRecord } from '../lib/records/memberRecords';
import type { BonusRecord, PrizeRecord } from './records';

const bonuses = 'GET /bonuses/available.json';
const anna: MemberRecord = { id: 1, player_id: 11, points: 30_000, features: [] };
const update = 'POST /member/update.json';
const value = { price: 5, earn_points: 45_000, sku: 'U1' };
const books: PrizeRecord = {
  id: 7,
  name: 'Books',
  template: 'giftcard',
  provider: 'TangoCard',
  points: 45_000,
  cards: [value],
};
const rebate: BonusRecord = {
  id: 3,
  bonus_type: 'rebate',
  vendor: 'tangocard',
  points: 9000,
  rebate_minimum_redemption_points: 45_000,
};

let Lib: Services['Lib'];
let Trigger: Services['Trigger'];
let Store: Services['Store'];

function start(member = anna) {
  ({ Lib, Trigger, Store } = startServices());
  Lib.Config.values = {
    point_values: { redeem_points_per_dollar: 9000, daily_goal: 5000, daily_goal_bonus: 500 },
  };
  servers.answer('GET /api/v2/member/attributes.json', member);
  Lib.Member.set({ ...member });
}

beforeEach(() => {
  jest.useFakeTimers();
  start();
});

const choose = () => Lib.Prize.choose(Lib.Prize.prize_with_variant(books, value));

async function offer(...offered: BonusRecord[]) {
  servers.answer(bonuses, offered);
  await Lib.Bonus.init();
}

describe('the catalogue', () => {
  const path = 'GET /api/v2/gift_cards/7.json';
  const at = (earn_points: number) => ({ ...books, cards: [{ ...value, earn_points }] });
  const comeBack = async () => {
    Trigger.fire('App.resume');
    await answered();
  };

  test('updates the price of a chosen prize, also after a restart without a connection', async () => {
    choose();
    const inHand = Lib.Prize.chosen();
    for (const price of [55_000, 25_000]) {
      servers.answer(path, at(price));
      await comeBack();
      expect(Lib.Prize.chosen()).toMatchObject({ points: price, variant: { earn_points: price } });
      expect(Lib.Prize.discounted_points(inHand)).toBe(price);
      expect(Lib.Prize.progress()).toBe(price > 30_000 ? 54 : 100);
    }
    start();
    servers.answer(path, '<html>', 502);
    expect(Lib.Prize.chosen().points).toBe(25_000);
  });

  test('may send a number as the name of a card', async () => {
    choose();
    servers.answer(path, { ...at(55_000), name: 711 });
    await comeBack();
    expect(Lib.Prize.chosen()).toMatchObject({ name: '711 - $5', points: 55_000 });
  });

  test('gives the price in the response to the latest request', async () => {
    choose();
    let respondToFirst: (answer: object) => void = () => {};
    const late = new Promise<never>((resolve) => (respondToFirst = resolve as never));
    jest.spyOn(Lib.Remote, 'get').mockReturnValueOnce(late);
    const first = Lib.Prize.get(7);
    servers.answer(path, at(55_000));
    await Lib.Prize.get(7);
    respondToFirst({ body: at(45_000), failed: false, status: 200 });
    await first;
    expect(Lib.Prize.chosen().points).toBe(55_000);
  });

  test.each([
    ['the card', { error: 'Not found' }, 404],
    ['its last value', { ...books, cards: [] }, 200],
    ['its value', { ...books, cards: [{ ...value, price: 25 }] }, 200],
    ['a card that is only kept', { ...books, active: false }, 200],
  ])(
    'no longer has %s: the choice ends, and the member is told once',
    async (_case, body, status) => {
      servers.answer(update, { status: 'success' });
      choose();
      servers.answer(path, body, status);
      await comeBack();
      await comeBack();
      expect(Lib.Prize.isChosen()).toBe(false);
      expect(servers.received(update).at(-1)?.params.member).toMatchObject({ prize_id: null });
      expect(jest.mocked(Lib.Modals.confirm).mock.calls).toHaveLength(1);
    },
  );

  test('no longer has a piece of gear', async () => {
    servers.answer(update, { status: 'success' });
    const hat = { id: 7, name: 'Hat', template: 'gear', points: 90_000 } as const;
    Lib.Prize.choose(Lib.Prize.prize_with_variant(hat, { size: 'S', sku: 'F1' }));
    servers.answer(path, { error: 'Not found' }, 404);
    await comeBack();
    expect(Lib.Prize.isChosen()).toBe(false);
  });
});

test('a chosen drawing is not mistaken for a gift card with the same id', async () => {
  const drawing: PrizeRecord = { id: 7, prize_type: 'Sweepstakes', template: 'gear', points: 500 };
  servers.answer('GET /api/v2/gift_cards/7.json', books);
  await Lib.Prize.get(7);
  Lib.Prize.choose({ ...drawing, title: 'Two seats' });
  await answered();
  start({ ...anna, prize_id: 7 });
  await Lib.Prize.init();
  expect(Lib.Prize.chosen()).toMatchObject({ name: 'Two seats', points: 500 });
  expect(Lib.Prize.chosenKind()).toBe('Sweepstakes');
});

describe('rebates', () => {
  const inOneHour = () => new Date(Date.now() + 3_600_000).toISOString();

  test('a rebate changes the price of the prize and of the choice until it expires', async () => {
    const prices = () =>
      [books, Lib.Prize.chosen()].map((prize) => Lib.Prize.discounted_points(prize));
    const heard = jest.fn();
    choose();
    expect(prices()).toEqual([45_000, 45_000]);

    Trigger.on('Bonus.updated', 'test', heard, undefined, false, true);
    await offer({ ...rebate, expires_at: inOneHour() });
    expect(heard).toHaveBeenCalled();
    expect(prices()).toEqual([36_000, 36_000]);
    choose();
    await jest.advanceTimersByTimeAsync(2000);
    // The minimum price of the rebate is compared with the full price.
    expect(prices()).toEqual([36_000, 36_000]);
    expect(Lib.Prize.chosen()).toMatchObject({ points: 36_000, variant: { discounted: true } });

    jest.advanceTimersByTime(3_600_000);
    expect(prices()).toEqual([45_000, 45_000]);
    expect(Lib.Prize.chosen()).toMatchObject({ points: 45_000, variant: { discounted: false } });
  });

  test.each([45_000, 50_000])('a rebate of %d points makes the prize free', async (points) => {
    Lib.Member.current.points = 0;
    choose();
    expect(Lib.Prize.progress()).toBe(0);
    await offer({ ...rebate, points });
    expect(Lib.Prize.progress()).toBe(100);
  });

  test('a rebate that comes with a message counts at once', async () => {
    const price = () => Lib.Prize.discounted_points(books, value);
    expect(price()).toBe(45_000);
    servers.answer(bonuses, [rebate]);
    Trigger.fire('Message.onPushReceived');
    await jest.advanceTimersByTimeAsync(0);
    expect(price()).toBe(36_000);
  });

  test('an order is not sent after its price has changed', async () => {
    await offer({ ...rebate, expires_at: inOneHour() });
    servers.answer('GET /api/v3/member/pii.json', { email: 'a@b' });
    Lib.Member.current.points = 50_000;
    choose();
    const order = await Lib.Redemption.open();
    expect(order).toMatchObject({ points: 36_000, rebate: { bonus_ids: [3] } });

    jest.advanceTimersByTime(3_600_001);
    if (order) await Lib.Redemption.save(order);
    expect(Lib.Modals.alert).toHaveBeenCalledWith('It costs 45,000 points now.', 'New Price');
    expect(order).toMatchObject({ points: 45_000, rebate: { bonus_ids: [] } });
    expect(servers.received('POST /api/v3/redemptions')).toEqual([]);
  });

  test.each([
    ['of the prize’s vendor', {}, 36_000],
    ['of all vendors', { vendor: 'all_vendors' }, 36_000],
    ['of another vendor', { vendor: 'fanprint' }, 45_000],
    ['for dearer prizes', { rebate_minimum_redemption_points: 45_001 }, 45_000],
    ['larger than the price', { points: 50_000 }, 0],
    ['that has run out', { expires_at: '2020-01-01T00:00:00Z' }, 45_000],
    ['that is no rebate', { bonus_type: 'prize' }, 45_000],
  ])('one %s', async (_case, changes, price) => {
    await offer({ ...rebate, ...changes });
    expect(Lib.Prize.discounted_points(books, value)).toBe(price);
  });

  test('an error instead of the list of bonuses changes nothing', async () => {
    await offer(rebate);
    servers.answer(bonuses, { error: 'Internal Server Error' }, 500);
    await Lib.Bonus.init();
    expect(Lib.Prize.discounted_points(books)).toBe(36_000);
  });
});

describe('the choice of the previous run', () => {
  const path = 'GET /api/v2/gift_cards/8.json';
  const pizza = { id: 8, name: 'Pizza', provider: 'TangoCard', points: 90_000 };
  const ten = { price: 10, earn_points: 90_000, sku: 'U2' };

  async function chooseAndClose() {
    choose();
    await answered();
  }

  test.each([
    ['the prize', pizza, 200, 'Pizza - $10'],
    ['that it is gone', { error: 'Not found' }, 404, 'Books - $5'],
    ['an error that looks like a prize', pizza, 500, 'Books - $5'],
    ['null', null, 200, 'Books - $5'],
    ['a refusal', { error: 'Come back later' }, 403, 'Books - $5'],
  ])('when the server answers %s', async (_case, body, status, name) => {
    servers.answer(update, { status: 'success' });
    await chooseAndClose();
    start({ ...anna, prize_id: 8, prize_variant: ten });
    servers.answer(path, body, status);
    const restored = Lib.Prize.init();
    expect(Lib.Prize.chosen()).toMatchObject({ name: 'Books - $5', points: 45_000 });
    await restored;
    expect(Lib.Prize.chosen().name).toBe(name);
  });

  test('is sent to the server again, and an older record does not replace it', async () => {
    servers.answer(update, '<html>', 502);
    await chooseAndClose();
    start({ ...anna, prize_id: 8, prize_variant: ten });
    servers.answer(path, pizza);
    servers.answer(update, { status: 'success' });
    await Promise.all([Lib.Member.load(), Lib.Prize.init()]);
    servers.silence('GET /api/v2/member/attributes.json');
    await jest.advanceTimersByTimeAsync(10_000);
    expect(Lib.Prize.chosen().name).toBe('Books - $5');
    expect(servers.received(update).at(-1)?.params.member).toMatchObject({
      prize_id: 7,
      prize_variant: { price: 5, earn_points: 45_000 },
    });
    // The app may be closed again before the member's record loads.
    expect(Store.get('account:member', {}).prize_id).toBe(7);
  });

  test('does not replace a newer choice, and needs no option', async () => {
    start({ ...anna, prize_id: 8, prize_variant: null });
    servers.answer(path, pizza);
    await Lib.Prize.init();
    expect(Lib.Prize.chosen()).toMatchObject({ name: 'Pizza', points: 90_000 });

    const late = Lib.Prize.init();
    choose();
    await late;
    expect(Lib.Prize.chosen().name).toBe('Books - $5');
  });

  test('loads at the next return to the app after a server error', async () => {
    start({ ...anna, prize_id: 8, prize_variant: null });
    await Lib.Prize.init();
    expect(Lib.Prize.isChosen()).toBe(true);
    servers.answer(path, pizza);
    Trigger.fire('App.resume');
    await answered();
    expect(Lib.Prize.chosen().name).toBe('Pizza');
  });

  test('ends when the prize is gone', async () => {
    start({ ...anna, prize_id: 8, prize_variant: null });
    servers.answer(path, { error: 'Not found' }, 404);
    await Lib.Prize.init();
    expect(Lib.Prize.isChosen()).toBe(false);
    await Lib.Member.load();
    await jest.advanceTimersByTimeAsync(60_000);
    expect(servers.received(path)).toHaveLength(1);
  });

  test.each([
    ['nothing', undefined],
    ['another card', { ...value, price: 25 }],
  ])(
    'is replaced by a choice from another phone when this one had %s',
    async (_case, prize_variant) => {
      servers.answer(update, { status: 'success' });
      if (prize_variant) Lib.Prize.choose(Lib.Prize.prize_with_variant(books, prize_variant));
      await answered();
      start({ ...anna, prize_id: prize_variant && 7, prize_variant });
      await Lib.Prize.init();
      servers.answer(path, pizza);
      const record = { ...anna, prize_id: 8, prize_variant: ten };
      servers.answer('GET /api/v2/member/attributes.json', record);
      await Lib.Member.load();
      await answered();
      expect(Lib.Prize.chosen().name).toBe('Pizza - $10');
    },
  );

  test('is not looked up again and again when it is gone but stays in the member’s record', async () => {
    const record = { ...anna, prize_id: 8 };
    start(record);
    servers.answer(path, { error: 'Not found' }, 404);
    servers.answer(update, { error: 'Email is invalid' }, 422);
    await Lib.Prize.init();
    await Lib.Member.load();
    for (let answers = 0; answers < 20; answers += 1) await answered();
    expect(servers.received(path).length).toBeLessThan(3);
  });

  test('is forgotten with the account', async () => {
    choose();
    Lib.Member.set({ ...anna, id: 2 });
    await answered();
    expect(Lib.Prize.chosen()).toEqual({});
    expect(Store.get('prize', {})).toEqual({});
  });
});

test('of several quick choices the first and the last count, and a removal cancels the last', async () => {
  const posted = () =>
    servers
      .received('POST /member/update.json')
      .map(({ params }) => (params.member as MemberRecord).prize_id);
  servers.answer('POST /member/update.json', { status: 'success' });
  for (const id of [1, 2, 3]) Lib.Prize.choose({ ...books, id });
  await jest.advanceTimersByTimeAsync(2000);
  expect(posted()).toEqual([1, 3]);

  Lib.Prize.choose({ ...books, id: 4 });
  Lib.Prize.remove();
  await jest.advanceTimersByTimeAsync(2000);
  expect(posted()).toEqual([1, 3, null]);
  expect(Lib.Prize.current).toBeNull();
});

test('a choice that did not reach the server is sent again', async () => {
  servers.answer(update, '<html>', 502);
  Lib.Prize.choose({ ...books, id: 5 });
  await answered();
  servers.answer(update, { status: 'success' });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(servers.received(update)).toHaveLength(2);
});

test.each(['auto_choose_prize_by_id', 'auto_choose_giftcard_by_prize_id'] as const)(
  '%s does not replace a choice that the member makes meanwhile',
  async (name) => {
    servers.answer('GET /api/v2/gift_cards/8.json', { ...books, id: 8, name: 'Pizza' });
    const late = Lib.Prize[name](8);
    choose();
    await late;
    await jest.advanceTimersByTimeAsync(2000);
    expect(Lib.Prize.chosen().name).toBe('Books - $5');
  },
);

test('each kind of prize opens its own screen', () => {
  Lib.Prize.choose({ id: 1, prize_type: 'Sweepstakes', title: 'Two seats', points: 500 });
  expect(Lib.Prize.chosen()).toMatchObject({ name: 'Two seats', earn_points: 500 });
  Lib.Prize.goToMoreInfo(Lib.Prize.chosen());
  Lib.Prize.goToMoreInfo({ id: 2, prize_type: 'Giftcard', template: 'gear' });
  Lib.Prize.goToMoreInfo(books);
  expect(jest.mocked(Lib.Router.goto).mock.calls.map(([route]) => route as string)).toEqual([
    'sweepstakesDetail',
    'gearDetail',
    'giftCardSelection',
  ]);
});

test.each([
  ['$24.99', undefined, 224_910],
  [20, 'FanPrint', 136_000],
  [null, undefined, 0],
])('a price of %p with the provider %p', (price, provider, points) => {
  expect(Lib.Prize.price_to_points(price, provider)).toBeCloseTo(points);
});

test.each([
  [0, 0, 7],
  [30_000, 66, 3],
  [45_000, 100, 0],
  [50_000, 100, 0],
])('a member with %d points', (points, percent, days) => {
  choose();
  Lib.Member.current.points = points;
  expect([Lib.Prize.progress(), Lib.Prize.days_to_earn()]).toEqual([percent, days]);
  // The member needs more points than the price.
  expect(Lib.Prize.can_redeem()).toBe(points > 45_000);
});
