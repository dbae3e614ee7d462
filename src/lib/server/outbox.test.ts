import { answered, type Services, startServices } from '../../../test/services';

type OutboxModule = typeof import('./outbox');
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
  const outboxModule = require('./outbox') as OutboxModule;
  const given = outboxModule.outbox<Gift, { name: string; at: string }>('gift', {
    async send({ name }) {
      sent.push(name);
      if (outcome instanceof Error) throw outcome;
      return outcome;
    },
    find: async ({ name }) => gifts?.filter((gift) => gift.name === name),
    createdAt: ({ at }) => at,
  });
  return { ...outboxModule, ...given };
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
  await start().add({ name: 'cup' });
  gifts = found();
  jest.clearAllTimers();
  const { flushOutbox, has } = start();
  outcome = true;
  flushOutbox();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(sent).toHaveLength(times);
  expect(has(({ name }) => name === 'cup')).toBe(!gifts);
});

test('a server that is still at work with a request that was given up is not asked again', async () => {
  let giveUp = () => {};
  const { add } = start();
  outcome = new Promise((resolve) => {
    giveUp = () => resolve(undefined);
  });
  add({ name: 'cup' });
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
  start().add({ name: 'cup' });
  jest.clearAllTimers();
  start().flushOutbox();
  await jest.advanceTimersByTimeAsync(14_000);
  gifts = [{ name: 'cup', at: secondsAgo(0) }];
  await jest.advanceTimersByTimeAsync(180_000);
  expect(sent).toEqual(['cup']);
});

test.each([
  ['a while later', 'flushOutbox', 180_000],
  ['before the member leaves', 'flushBeforeAccountSwitch', 11_000],
] as const)(
  'what was lost with the closing app is asked for again %s',
  async (_case, settle, time) => {
    outcome = new Promise(() => {});
    start().add({ name: 'cup' });
    jest.clearAllTimers();
    outcome = true;
    start()[settle]();
    await jest.advanceTimersByTimeAsync(time);
    expect(sent).toEqual(['cup', 'cup']);
  },
);

test('what has arrived while something else took long is not asked for again', async () => {
  const { add, flushOutbox } = start();
  await add({ name: 'cup' });
  await add({ name: 'ball' });
  outcome = new Promise((resolve) => setTimeout(resolve, 14_000));
  flushOutbox();
  await jest.advanceTimersByTimeAsync(10_000);
  outcome = true;
  flushOutbox();
  await jest.advanceTimersByTimeAsync(20_000);
  expect(sent.filter((name) => name === 'ball')).toHaveLength(2);
});

test("what is owed just after the phone's clock was set right is found all the same", async () => {
  const { add, flushOutbox } = start();
  const { learnTime } = require('./serverClock') as typeof import('./serverClock');
  const hour = 3_600_000;
  const answerAt = (time: number) => learnTime(new Date(time).toUTCString(), Date.now());
  answerAt(Date.now() + hour);
  jest.setSystemTime(Date.now() + hour);
  await add({ name: 'cup' });
  gifts = [{ name: 'cup', at: secondsAgo(0) }];
  answerAt(Date.now());
  flushOutbox();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(sent).toHaveLength(1);
});

test('one entry proves one errand only', async () => {
  const { add, flushOutbox } = start();
  outcome = true;
  await add({ name: 'cup' });
  outcome = undefined;
  await add({ name: 'cup' });
  await add({ name: 'cup' });
  // The first two have arrived.
  gifts = [
    { name: 'cup', at: secondsAgo(0) },
    { name: 'cup', at: secondsAgo(0) },
  ];
  outcome = true;
  const isDone = Promise.all([flushOutbox(), flushOutbox()]);
  await jest.advanceTimersByTimeAsync(30_000);
  await isDone;
  expect(sent).toHaveLength(4);
});

test('one that fails keeps no other from the member', async () => {
  const { add, flushBeforeAccountSwitch } = start();
  await add({ name: 'cup' });
  await add({ name: 'ball' });
  const { crashReports } = require('../../platform/crashReports') as Reports;
  const report = jest.spyOn(crashReports, 'report').mockReturnValue(undefined);
  outcome = new Error('An answer that can not be read');
  const leaving = flushBeforeAccountSwitch();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(sent).toEqual(['cup', 'ball', 'cup', 'ball']);
  expect(report).toHaveBeenCalledTimes(2);
  await leaving;
});

test('what nobody decides about is not asked for all day long', async () => {
  await start().add({ name: 'cup' });
  await jest.advanceTimersByTimeAsync(24 * 60 * 60_000);
  expect(sent.length).toBeGreaterThan(20);
  expect(sent.length).toBeLessThan(50);
});

test('a refusal ends an errand, and another account ends all', async () => {
  const { add, has, flushOutbox } = start();
  outcome = false;
  expect(await add({ name: 'cup' })).toBe(false);
  outcome = undefined;
  await add({ name: 'ball' });
  expect([has(({ name }) => name === 'cup'), has(() => true)]).toEqual([false, true]);
  services.Lib.Member.set({ id: 2, player_id: 12, features: [] });
  await answered();
  await flushOutbox();
  expect(has(() => true)).toBe(false);
  expect(sent).toEqual(['cup', 'ball']);
});
