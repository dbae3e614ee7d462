import { answered, type Services, startServices } from '../../../test/services';

type Errands = typeof import('./outbox');
type Reports = typeof import('../../platform/crashReports');

interface Gift {
  name: string;
}

let services: Services;
/** What the server has: the times by its own clock. */
let gifts: { name: string; at: string }[] | undefined;
let outcome: boolean | undefined | Error | Promise<undefined>;
let sent: string[];

function start() {
  services = startServices();
  services.Lib.Member.set({ id: 1, player_id: 11, features: [] });
  const errands = require('./outbox') as Errands;
  const given = errands.owed<Gift, { name: string; at: string }>('gift', {
    async send({ name }) {
      sent.push(name);
      if (outcome instanceof Error) throw outcome;
      return outcome;
    },
    find: async ({ name }) => gifts?.filter((gift) => gift.name === name),
    madeAt: ({ at }) => at,
  });
  return { ...errands, ...given };
}

const secondsAgo = (seconds: number) => new Date(Date.now() - 1000 * seconds).toISOString();

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 2, 22, 12) });
  gifts = [];
  outcome = undefined;
  sent = [];
});

test.each<[string, () => typeof gifts, number]>([
  ['has arrived', () => [{ name: 'cup', at: secondsAgo(0) }], 1],
  ['has not arrived', () => [], 2],
  ['is another one of an hour ago', () => [{ name: 'cup', at: secondsAgo(3600) }], 2],
  ["can't be looked up", () => undefined, 1],
])('after a lost answer and a restart the app looks first: it %s', async (_case, found, times) => {
  await start().owe({ name: 'cup' });
  gifts = found();
  jest.clearAllTimers();
  const { settleErrands, isOwed } = start();
  outcome = true;
  settleErrands();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(sent).toHaveLength(times);
  expect(isOwed(({ name }) => name === 'cup')).toBe(!gifts);
});

test('a server that is still at work with a request that was given up is not asked again', async () => {
  let giveUp = () => {};
  const { owe } = start();
  outcome = new Promise((resolve) => {
    giveUp = () => resolve(undefined);
  });
  owe({ name: 'cup' });
  await jest.advanceTimersByTimeAsync(60_000);
  giveUp();
  await answered();
  services.Trigger.fire('App.resume');
  await jest.advanceTimersByTimeAsync(6_000);
  gifts = [{ name: 'cup', at: secondsAgo(0) }];
  await jest.advanceTimersByTimeAsync(60_000);
  expect(sent).toEqual(['cup']);
});

test('a slow server is not asked again because the app was closed meanwhile', async () => {
  outcome = new Promise(() => {});
  start().owe({ name: 'cup' });
  jest.clearAllTimers();
  start().settleErrands();
  await jest.advanceTimersByTimeAsync(14_000);
  gifts = [{ name: 'cup', at: secondsAgo(0) }];
  await jest.advanceTimersByTimeAsync(180_000);
  expect(sent).toEqual(['cup']);
});

test.each([
  ['a while later', 'settleErrands', 180_000],
  ['before the member leaves', 'settleBeforeLeaving', 11_000],
] as const)(
  'what was lost with the closing app is asked for again %s',
  async (_case, settle, time) => {
    outcome = new Promise(() => {});
    start().owe({ name: 'cup' });
    jest.clearAllTimers();
    outcome = true;
    start()[settle]();
    await jest.advanceTimersByTimeAsync(time);
    expect(sent).toEqual(['cup', 'cup']);
  },
);

test('what has arrived while something else took long is not asked for again', async () => {
  const { owe, settleErrands } = start();
  await owe({ name: 'cup' });
  await owe({ name: 'ball' });
  outcome = new Promise((resolve) => setTimeout(resolve, 14_000));
  settleErrands();
  await jest.advanceTimersByTimeAsync(10_000);
  outcome = true;
  settleErrands();
  await jest.advanceTimersByTimeAsync(20_000);
  expect(sent.filter((name) => name === 'ball')).toHaveLength(2);
});

test("what is owed just after the phone's clock was set right is found all the same", async () => {
  const { owe, settleErrands } = start();
  const { learnTime } = require('./serverClock') as typeof import('./serverClock');
  const hour = 3_600_000;
  const answerAt = (time: number) => learnTime(new Date(time).toUTCString(), Date.now());
  answerAt(Date.now() + hour);
  jest.setSystemTime(Date.now() + hour);
  await owe({ name: 'cup' });
  gifts = [{ name: 'cup', at: secondsAgo(0) }];
  answerAt(Date.now());
  settleErrands();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(sent).toHaveLength(1);
});

test('one entry proves one errand only', async () => {
  const { owe, settleErrands } = start();
  outcome = true;
  await owe({ name: 'cup' });
  outcome = undefined;
  await owe({ name: 'cup' });
  await owe({ name: 'cup' });
  // The first two have arrived.
  gifts = [
    { name: 'cup', at: secondsAgo(0) },
    { name: 'cup', at: secondsAgo(0) },
  ];
  outcome = true;
  const isDone = Promise.all([settleErrands(), settleErrands()]);
  await jest.advanceTimersByTimeAsync(30_000);
  await isDone;
  expect(sent).toHaveLength(4);
});

test('one that fails keeps no other from the member', async () => {
  const { owe, settleBeforeLeaving } = start();
  await owe({ name: 'cup' });
  await owe({ name: 'ball' });
  const { crashReports } = require('../../platform/crashReports') as Reports;
  const report = jest.spyOn(crashReports, 'report').mockReturnValue(undefined);
  outcome = new Error('An answer that can not be read');
  const leaving = settleBeforeLeaving();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(sent).toEqual(['cup', 'ball', 'cup', 'ball']);
  expect(report).toHaveBeenCalledTimes(2);
  await leaving;
});

test('what nobody decides about is not asked for all day long', async () => {
  await start().owe({ name: 'cup' });
  await jest.advanceTimersByTimeAsync(24 * 60 * 60_000);
  expect(sent.length).toBeGreaterThan(20);
  expect(sent.length).toBeLessThan(50);
});

test('a refusal ends an errand, and another account ends all', async () => {
  const { owe, isOwed, settleErrands } = start();
  outcome = false;
  expect(await owe({ name: 'cup' })).toBe(false);
  outcome = undefined;
  await owe({ name: 'ball' });
  expect([isOwed(({ name }) => name === 'cup'), isOwed(() => true)]).toEqual([false, true]);
  services.Lib.Member.set({ id: 2, player_id: 12, features: [] });
  await answered();
  await settleErrands();
  expect(isOwed(() => true)).toBe(false);
  expect(sent).toEqual(['cup', 'ball']);
});
