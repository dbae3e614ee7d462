import { answered, startServices } from '../../../test/services';

beforeEach(() => jest.useFakeTimers());

test('what a member does is not sent again by a double press, nor when it has arrived late', async () => {
  startServices().Lib.Member.set({ id: 1, player_id: 11, features: [] });
  const { sendOnce } = require('./sendOnce') as typeof import('./sendOnce');
  let placed: string | null = null;
  const send = jest.fn(async () => ({ body: null, failed: true }));
  const order = () => sendOnce('order', send, async () => placed);
  const doublePress = [order(), order()];
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await Promise.all(doublePress)).toMatchObject([{ failed: true }, { failed: true }]);
  placed = 'card';
  expect(await order()).toMatchObject({ body: 'card', failed: false });
  expect(send).toHaveBeenCalledTimes(1);
});

test("an entry counts as new also when the phone's clock has just been set right", async () => {
  startServices();
  const { fromNowOn } = require('./sendOnce') as typeof import('./sendOnce');
  const { learnTime } = require('./serverClock') as typeof import('./serverClock');
  const now = Date.now();
  const isNew = fromNowOn();
  learnTime(new Date(now - 3_600_000).toUTCString(), now);
  await answered();
  expect(isNew(new Date(now - 3_600_000).toISOString())).toBe(true);
  expect(isNew(new Date(now - 3_660_000).toISOString())).toBe(false);
});
