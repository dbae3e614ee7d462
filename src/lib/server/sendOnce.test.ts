import { answered, startServices } from '../../../test/services';
import type { ServerResponse } from './response';

beforeEach(() => jest.useFakeTimers());

function start() {
  const { Lib } = startServices();
  Lib.Member.set({ id: 1, player_id: 11, features: [] });
  const { sendOnce } = require('./sendOnce') as typeof import('./sendOnce');
  const server = { placed: null as string | null | undefined };
  const send = jest.fn(async () => lostResponse);
  const order = () => sendOnce('order', send, async () => server.placed);
  return { Lib, server, send, order };
}
const lostResponse: ServerResponse<string> = { body: null, failed: true };

test('a double press sends an order once', async () => {
  const { order, send } = start();
  const doublePress = [order(), order()];
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await Promise.all(doublePress)).toEqual([lostResponse, lostResponse]);
  expect(send).toHaveBeenCalledTimes(1);
});

test.each<[string, number, number]>([
  ['is not sent again when it arrives late', 20_000, 1],
  ['is sent again a minute after its response was lost', 100_000, 2],
])('an order %s', async (_case, arrival, times) => {
  const { order, send, server } = start();
  order();
  await jest.advanceTimersByTimeAsync(10_000);
  setTimeout(() => {
    server.placed = 'card';
  }, arrival);
  const secondPress = order();
  await jest.advanceTimersByTimeAsync(45_000);
  expect(send).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(80_000);
  expect(send).toHaveBeenCalledTimes(times);
  if (times === 1) expect(await secondPress).toMatchObject({ body: 'card', failed: false });
});

test('after a status of 500, the next press looks the order up once, and then sends it again', async () => {
  const { order, send } = start();
  send.mockResolvedValue({ ...lostResponse, status: 500 });
  order();
  await jest.advanceTimersByTimeAsync(10_000);
  order();
  await answered();
  expect(send).toHaveBeenCalledTimes(2);
});

test('an order without a connection fails at once, and can be sent again at once', async () => {
  const { order, send } = start();
  const unsent = { ...lostResponse, isUnsent: true };
  send.mockResolvedValueOnce(unsent);
  expect(await order()).toBe(unsent);
  order();
  await answered();
  expect(send).toHaveBeenCalledTimes(2);
});

test('an order that waits for an earlier one is not sent from another account', async () => {
  const { Lib, order, send } = start();
  order();
  await jest.advanceTimersByTimeAsync(10_000);
  const secondPress = order();
  Lib.Member.set({ id: 2, player_id: 12, features: [] });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await secondPress).toBeNull();
  expect(send).toHaveBeenCalledTimes(1);
});

test('an order does not wait for one that another account has sent', async () => {
  const { Lib, order, send } = start();
  let loseResponse = () => {};
  send.mockReturnValueOnce(
    new Promise((resolve) => {
      loseResponse = () => resolve(lostResponse);
    }),
  );
  order();
  await answered();
  Lib.Member.set({ id: 2, player_id: 12, features: [] });
  loseResponse();
  await answered();
  order();
  await answered();
  expect(send).toHaveBeenCalledTimes(2);
});

test("an entry counts as new also when the phone's clock has just been set right", async () => {
  startServices();
  const { fromNowOn } = require('./sendOnce') as typeof import('./sendOnce');
  const { adjustClock } = require('./serverClock') as typeof import('./serverClock');
  const now = Date.now();
  const isNew = fromNowOn();
  adjustClock(new Date(now - 3_600_000).toUTCString(), now);
  await answered();
  expect(isNew(new Date(now - 3_600_000).toISOString())).toBe(true);
  expect(isNew(new Date(now - 3_660_000).toISOString())).toBe(false);
});
