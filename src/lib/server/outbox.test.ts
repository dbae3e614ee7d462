import { answered, type Services, startServices } from '../../../test/services';

type OutboxModule = typeof import('./outbox');
type Reports = typeof import('../../platform/crashReports');

interface Gift {
  name: string;
}

let services: Services;
/** The server's records, with times by its own clock. */
let gifts: { name: string; at: string }[] | undefined;
let outcome: boolean | 'unsent' | undefined | Error | Promise<undefined>;
let sent: string[];

function start() {
  services = startServices();
  services.Lib.Member.set({ id: 1, player_id: 11, features: [] });
  const outboxModule = require('./outbox') as OutboxModule;
  const giftOutbox = outboxModule.outbox<Gift, { name: string; at: string }>('gift', {
    async send({ name }) {
      sent.push(name);
      if (outcome instanceof Error) throw outcome;
      return outcome;
    },
    find: async ({ name }) => gifts?.filter((gift) => gift.name === name),
    createdAt: ({ at }) => at,
  });
  return { ...outboxModule, ...giftOutbox };
}

/** After a minute, no server is working on a lost request any more. */
const passAMinute = () => jest.setSystemTime(Date.now() + 60_000);
const secondsAgo = (seconds: number) => new Date(Date.now() - 1000 * seconds).toISOString();

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 2, 22, 12) });
  gifts = [];
  outcome = undefined;
  sent = [];
});

test.each<[string, () => typeof gifts, number]>([
  ['the server has it', () => [{ name: 'cup', at: secondsAgo(0) }], 1],
  ["the server doesn't have it", () => [], 2],
  ['the server has an older one', () => [{ name: 'cup', at: secondsAgo(3600) }], 2],
  ['the look-up fails', () => undefined, 1],
])(
  'after a lost response and a restart, the app looks up the request first: %s',
  async (_case, found, times) => {
    await start().add({ name: 'cup' });
    gifts = found();
    jest.clearAllTimers();
    const { flushOutbox, has } = start();
    outcome = true;
    passAMinute();
    await flushOutbox();
    expect(sent).toHaveLength(times);
    expect(has(({ name }) => name === 'cup')).toBe(!gifts);
  },
);

test('only a request that may have arrived is looked up before it is sent again', async () => {
  const { add, flushOutbox } = start();
  const retry = async (next: typeof outcome, found: typeof gifts) => {
    outcome = next;
    gifts = found;
    passAMinute();
    await flushOutbox();
    return sent.length;
  };
  outcome = 'unsent';
  await add({ name: 'cup' });
  expect(await retry(undefined, undefined)).toBe(2);
  expect(await retry('unsent', [])).toBe(3);
  // The second request may still have arrived.
  expect(await retry('unsent', undefined)).toBe(3);
});

test('a request is not sent again while the server may still be working on it', async () => {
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
  await jest.advanceTimersByTimeAsync(50_000);
  gifts = [{ name: 'cup', at: secondsAgo(0) }];
  await jest.advanceTimersByTimeAsync(60_000);
  expect(sent).toEqual(['cup']);
});

test('closing the app during a request to a slow server does not send it twice', async () => {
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
  ['after a while', 'flushOutbox', 180_000],
  ['before an account switch', 'flushBeforeAccountSwitch', 11_000],
] as const)(
  'a request that was lost when the app was closed is sent again %s',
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

test('a slow flush does not repeat what another flush has sent meanwhile', async () => {
  const { add, flushOutbox } = start();
  await add({ name: 'cup' });
  await add({ name: 'ball' });
  passAMinute();
  outcome = new Promise((resolve) => setTimeout(resolve, 14_000));
  flushOutbox();
  await jest.advanceTimersByTimeAsync(10_000);
  outcome = true;
  flushOutbox();
  await jest.advanceTimersByTimeAsync(20_000);
  expect(sent.filter((name) => name === 'ball')).toHaveLength(2);
});

test("a record is found even if the phone's clock was corrected after the request", async () => {
  const { add, flushOutbox } = start();
  const { adjustClock } = require('./serverClock') as typeof import('./serverClock');
  const hour = 3_600_000;
  const answerAt = (time: number) => adjustClock(new Date(time).toUTCString(), Date.now());
  answerAt(Date.now() + hour);
  jest.setSystemTime(Date.now() + hour);
  await add({ name: 'cup' });
  gifts = [{ name: 'cup', at: secondsAgo(0) }];
  answerAt(Date.now());
  flushOutbox();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(sent).toHaveLength(1);
});

test('of equal requests, only those without a record of their own are sent again', async () => {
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
  passAMinute();
  await Promise.all([flushOutbox(), flushOutbox()]);
  expect(sent).toHaveLength(4);
});

test('a record that only names its day is not taken for that of a later request', async () => {
  const { add, flushOutbox } = start();
  outcome = true;
  await add({ name: 'cup' });
  gifts = [{ name: 'cup', at: '2026-03-22' }];
  await jest.advanceTimersByTimeAsync(60 * 60_000);
  outcome = undefined;
  await add({ name: 'cup' });
  passAMinute();
  await flushOutbox();
  expect(sent).toHaveLength(3);
});

test('a request that throws does not hold up the others', async () => {
  const { add, flushBeforeAccountSwitch } = start();
  await add({ name: 'cup' });
  await add({ name: 'ball' });
  const { crashReports } = require('../../platform/crashReports') as Reports;
  const report = jest.spyOn(crashReports, 'report').mockReturnValue(undefined);
  outcome = new Error('Unreadable response');
  const leaving = flushBeforeAccountSwitch();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(sent).toEqual(['cup', 'ball', 'cup', 'ball']);
  expect(report).toHaveBeenCalledTimes(2);
  await leaving;
});

test('a request that the server never decides about is retried less and less often', async () => {
  await start().add({ name: 'cup' });
  await jest.advanceTimersByTimeAsync(24 * 60 * 60_000);
  expect(sent.length).toBeGreaterThan(20);
  expect(sent.length).toBeLessThan(50);
});

test('a request waits for the one that it replaces', async () => {
  const { outbox } = start();
  const received: string[] = [];
  const choice = outbox<{ name: string; delay: number }>('choice', {
    async send({ name, delay }) {
      await new Promise((resolve) => setTimeout(resolve, delay));
      received.push(name);
      return true;
    },
    replaces: () => true,
  });
  choice.add({ name: 'first', delay: 3_000 });
  choice.add({ name: 'second', delay: 0 });
  choice.add({ name: 'third', delay: 0 });
  await jest.advanceTimersByTimeAsync(5_000);
  expect(received).toEqual(['first', 'third']);
});

test('a refusal removes an entry, and an account switch removes all', async () => {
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
