import { servers } from '../../test/servers';
import { answered, type Services, startServices } from '../../test/services';

const grants = 'POST /rewards';
const history = 'GET /member/daily_points_history.json';
const attributes = 'GET /api/v2/member/attributes.json';
const rewards = 'GET /member/rewards.json';
const settled = {
  id: 1,
  player_id: 11,
  points: 1000,
  redemption_count: 1,
  gender: 'female',
  birth_year: 1990,
  features: [],
};

let Lib: Services['Lib'];

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 2, 22, 12) });
  ({ Lib } = startServices());
  Lib.Config.cache({ point_values: { daily_goal: 5000, daily_goal_bonus: 500 } });
  Lib.Member.set({ ...settled });
  servers.answer(rewards, []);
  // Loads the service, which listens from the start of the app.
  Lib.DailyBonus;
});

const points = () => Lib.Member.current.points;
const alerts = () => jest.mocked(Lib.Modals.alert).mock.calls;
const granted = () => servers.received(grants).map(({ params }) => [params.points, params.notes]);

test.each<[string, unknown, number, number, string[][], boolean | 'unsent' | undefined]>([
  ['the new balance', { status: 'success', balance: 1120 }, 200, 1120, [], true],
  ['success alone', { status: 'success' }, 200, 1100, [], true],
  ['a refusal', { status: 'Too late' }, 200, 1000, [['Too late', 'Oh Snap!']], false],
  ['a lost sign-in', { status: 'Sign in' }, 401, 1000, [], 'unsent'],
  ['an error page', '<html>', 500, 1000, [], undefined],
  ['null', null, 200, 1000, [], undefined],
  ['an empty record', {}, 200, 1000, [], undefined],
])('a grant whose response is %s', async (_case, body, status, balance, shown, isCredited) => {
  servers.answer(grants, body, status);
  expect(await Lib.Reward.create(100)).toBe(isCredited);
  expect(points()).toBe(balance);
  expect(Lib.Reward.recent()).toHaveLength(isCredited === true ? 1 : 0);
  expect(alerts()).toEqual(shown);
});

test.each<[string, unknown]>([
  ['credited', { status: 'success', balance: 1100 }],
  ['refused, because only the response was lost,', { status: 'You already earned these points.' }],
])('a pending reward is %s once a server responds, even after a restart', async (_case, body) => {
  const { Trigger } = require('../lib/Trigger') as typeof import('../lib/Trigger');
  await Lib.Reward.grant(100, { notes: 'A tip' });
  jest.setSystemTime(Date.now() + 60_000);
  Trigger.fire('App.resume');
  await answered();
  expect(granted()).toHaveLength(2);

  jest.clearAllTimers();
  ({ Lib } = startServices());
  Lib.Reward;
  servers.answer(attributes, settled);
  servers.answer(grants, body);
  // The fake clock has started again, too.
  jest.setSystemTime(Date.now() + 120_000);
  await Lib.Member.load();
  await answered();
  await Lib.Member.load();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(granted()).toEqual(Array(3).fill([100, 'A tip']));
  expect(Lib.Reward.isPending('A tip')).toBe(false);
  expect(alerts()).toEqual([]);
});

const noon = new Date(2026, 2, 22, 12).toISOString();
const dayBefore = new Date(2026, 2, 21, 12).toISOString();
test.each([
  ['a date and time', { date: '2026-03-22', created_at: dayBefore }, { created_at: noon }],
  ['only a date', { date: '2026-03-21' }, { date: '2026-03-22' }],
])(
  'a reward is not requested again if only the response was lost, when the history has %s',
  async (_case, older, credited) => {
    const history = (entry: object) =>
      servers.answer(rewards, [{ notes: 'A tip', points: 100, ...entry }]);
    await Lib.Reward.grant(100, { notes: 'A tip' });
    history(older);
    await jest.advanceTimersByTimeAsync(90_000);
    expect(granted()).toHaveLength(2);
    history(credited);
    await jest.advanceTimersByTimeAsync(60_000);
    expect(granted()).toHaveLength(2);
    expect(Lib.Reward.isPending('A tip')).toBe(false);
  },
);

test.each([
  ['a balance', { balance: 900, daily_points: 0 }],
  ['nothing', {}],
])('a new balance counts even on a day without points: %s', async (_case, news) => {
  servers.answer(attributes, { ...settled, points: 900 });
  Lib.Reward.onServerCreated(news);
  await answered();
  expect(points()).toBe(900);
});

test('the latest grant sets the balance, in whatever order the responses come', async () => {
  const answers: ((body: object) => void)[] = [];
  jest
    .spyOn(Lib.Remote, 'post')
    .mockImplementation(
      () =>
        new Promise((resolve) => answers.push((body) => resolve({ body, failed: false }) as never)),
    );
  const both = Promise.all([Lib.Reward.create(100), Lib.Reward.create(200)]);
  answers[1]?.({ status: 'success', balance: 1300 });
  await answered();
  answers[0]?.({ status: 'success', balance: 1100 });
  expect(await both).toEqual([true, true]);
  expect(points()).toBe(1300);
});

test('the balance on screen can fall to 0, but not below', () => {
  Lib.Reward.rm_points(1000);
  expect(points()).toBe(0);
  Lib.Reward.rm_points(1);
  expect(points()).toBe(0);
});

test('a day on which the goal was reached pays its bonus once, depending on the days before', async () => {
  servers.answer(attributes, { ...settled, daily_points: 5000 });
  servers.answer(grants, { status: 'success', balance: 9000, daily_points: 5000 });

  // Without the history, the bonus would be too small.
  servers.answer(history, 'oops', 500);
  await Lib.Member.load();
  await answered();
  expect(granted()).toEqual([]);

  const days = { '2026-03-22': 5000, '2026-03-21': '6,000', '2026-03-20': 7000 };
  servers.answer(history, days);
  servers.answer(grants, 'oops', 500);
  await Lib.Member.load();
  await answered();
  expect(Lib.DailyBonus.currentDayEarned()).toBe(2);

  servers.answer(grants, { status: 'success', balance: 9000, daily_points: 5000 });
  await jest.advanceTimersByTimeAsync(90_000);
  await Lib.Member.load();
  await answered();
  expect(granted()).toEqual(Array(2).fill([1500, 'Daily Bonus 2026-03-22']));
  expect(Lib.DailyBonus.currentDayEarned()).toBe(3);

  // The phone's clock says that it is tomorrow, but nothing was earned on that day.
  jest.setSystemTime(new Date(2026, 2, 23, 12));
  expect(Lib.DailyBonus.currentDayEarned()).toBe(3);
  await Lib.Member.load();
  await answered();
  expect(granted()).toHaveLength(2);

  servers.answer(history, { ...days, '2026-03-23': 5000 });
  await Lib.Member.load();
  await answered();
  expect(granted().slice(2)).toEqual([[2000, 'Daily Bonus 2026-03-23']]);
});

test.each([
  ['has', 4000],
  ['lacks', 0],
])(
  'a goal that was reached after the last check of the day pays its bonus after midnight, if the record %s the points',
  async (_case, daily_points) => {
    const days = { '2026-03-22': 4000, '2026-03-21': 6000 };
    servers.answer(grants, { status: 'success', balance: 9000 });
    servers.answer(attributes, { ...settled, daily_points });
    servers.answer(history, days);
    await Lib.Member.load();
    await answered();
    jest.setSystemTime(new Date(2026, 2, 23, 0, 10));
    servers.answer(attributes, { ...settled, daily_points: 0 });
    servers.answer(history, { ...days, '2026-03-22': 10_000 });
    for (const _start of [1, 2]) {
      await Lib.Member.load();
      await answered();
    }
    expect(granted()).toEqual([[1000, 'Daily Bonus 2026-03-22']]);
  },
);

test.each<[string, unknown, number[]]>([
  [
    'without the one that another phone has requested',
    [{ notes: 'Daily Bonus 2026-03-21' }],
    [500, 1500],
  ],
  ['even if the list of rewards does not load', 'oops', [500, 1000, 1500]],
])('the bonuses for several days are requested once, %s', async (_case, list, bonuses) => {
  const { Store } = require('../lib/Store') as typeof import('../lib/Store');
  Store.set('DailyBonus.settledUntil', '2026-03-19');
  servers.answer(grants, { status: 'You already earned these points.' });
  servers.answer(attributes, settled);
  servers.answer(history, { '2026-03-22': 5000, '2026-03-21': 5000, '2026-03-20': 5000 });
  servers.answer(rewards, list);
  for (const _start of [1, 2]) {
    await Lib.Member.load();
    await answered();
  }
  expect(granted().map(([points]) => points)).toEqual(bonuses);
  expect(alerts()).toEqual([]);
});

test('a phone that was not used for long leaves old bonuses to the other one', async () => {
  const { Store } = require('../lib/Store') as typeof import('../lib/Store');
  Store.set('DailyBonus.settledUntil', '2026-02-01');
  servers.answer(attributes, settled);
  servers.answer(history, { '2026-02-10': 5000, '2026-03-21': 5000 });
  await Lib.Member.load();
  await answered();
  expect(granted()).toEqual([[500, 'Daily Bonus 2026-03-21']]);
});

test('a lower goal pays no bonus for the days before', async () => {
  servers.answer(attributes, settled);
  servers.answer(history, { '2026-03-22': 3000 });
  await Lib.Member.load();
  await answered();
  jest.setSystemTime(new Date(2026, 2, 23, 12));
  servers.answer(history, { '2026-03-22': 3000, '2026-03-23': 3000 });
  await Lib.Member.load();
  await answered();
  Lib.Config.cache({ point_values: { daily_goal: 3000, daily_goal_bonus: 500 } });
  await Lib.Member.load();
  await answered();
  expect(granted()).toEqual([[1000, 'Daily Bonus 2026-03-23']]);
});

test.each([
  // The server's day is still the 22nd.
  ['earlier', new Date(2026, 2, 23, 0, 10), '2026-03-22'],
  // It is already the 23rd.
  ['later', new Date(2026, 2, 22, 23, 50), '2026-03-23'],
])(
  "a goal that is reached when the server's day is %s than the phone's pays one bonus",
  async (_case, now, serverDay) => {
    jest.setSystemTime(now);
    servers.answer(grants, { status: 'success', balance: 9000 });
    for (const points of [0, 4000, 5200, 5200]) {
      servers.answer(attributes, { ...settled, daily_points: points });
      servers.answer(history, { [serverDay]: points });
      await Lib.Member.load();
      await answered();
      if (points === 5200) jest.setSystemTime(new Date(2026, 2, 23, 0, 20));
    }
    expect(granted()).toEqual([[500, `Daily Bonus ${serverDay}`]]);
  },
);

test("after the phone's midnight, points that arrive between two responses don't pay the new day", async () => {
  servers.answer(grants, { status: 'success', balance: 9000 });
  servers.answer(attributes, settled);
  servers.answer(history, {});
  await Lib.Member.load();
  await answered();
  jest.setSystemTime(new Date(2026, 2, 23, 0, 17));
  servers.answer(attributes, { ...settled, daily_points: 5000 });
  // For the server, it is still the 22nd.
  servers.answer(history, { '2026-03-22': 5500 });
  await Lib.Member.load();
  await answered();
  expect(granted()).toEqual([[500, 'Daily Bonus 2026-03-22']]);
});

test.each([-2, 2])(
  'a clock that is %i days ahead changes neither the bonus nor its day',
  async (days) => {
    const { adjustClock } =
      require('../lib/server/serverClock') as typeof import('../lib/server/serverClock');
    const now = Date.now();
    jest.setSystemTime(now + days * 86_400_000);
    adjustClock(new Date(now).toUTCString(), Date.now());
    servers.answer(grants, { status: 'success', balance: 9000 });
    servers.answer(attributes, { ...settled, daily_points: 5000 });
    servers.answer(history, { '2026-03-22': 5000, '2026-03-21': 6000 });
    await Lib.Member.load();
    await answered();
    expect(granted()).toEqual([[1000, 'Daily Bonus 2026-03-22']]);
    expect(Lib.DailyBonus.currentDayEarned()).toBe(2);
  },
);

test.each([
  ['none', {}, 1, 0],
  ['a day without points', { 1: 5000, 2: 0, 3: 5000 }, 2, 1],
  ['eight days', { 1: 5000, 2: 5000, 3: 5000, 4: 5000, 5: 5000, 6: 5000, 7: 5000, 8: 5000 }, 5, 8],
])('the streak after %s', async (_case, days, today, inARow) => {
  const keyOf = (daysBack: string) => `2026-03-${22 - Number(daysBack)}`;
  servers.answer(
    history,
    Object.fromEntries(Object.entries(days).map(([day, earned]) => [keyOf(day), earned])),
  );
  await Lib.DailyBonus.init();
  expect(Lib.DailyBonus.consecutive_days()).toBe(today);
  expect(Lib.DailyBonus.bonus()).toBe(500 * today);
  expect(Lib.DailyBonus.consecutiveDaysOver(1)).toBe(inARow);
});

test('members get no daily bonus during the onboarding, nor later for the days before its end', async () => {
  servers.answer(grants, { status: 'success', balance: 9000 });
  servers.answer(attributes, { ...settled, gender: null });
  servers.answer(history, { '2026-03-22': 5000, '2026-03-21': 5000 });
  await Lib.Member.load();
  await answered();
  expect(granted()).toEqual([]);
  expect(Lib.DailyBonus.currentDayEarned()).toBe(1);

  servers.answer(attributes, settled);
  await Lib.Member.load();
  await answered();
  expect(granted()).toEqual([[1000, 'Daily Bonus 2026-03-22']]);
});
