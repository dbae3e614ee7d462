import { startServices } from '../../test/services';

test('what a member does is not sent again when it has arrived late', async () => {
  jest.useFakeTimers();
  startServices().Lib.Member.set({ id: 1, player_id: 11, features: [] });
  const { deed } = require('./deed') as typeof import('./deed');
  let placed: string | null = null;
  const send = jest.fn(async () => ({ reply: null, failed: true }));
  const order = () => deed('order', send, async () => placed);
  const first = order();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await first).toMatchObject({ failed: true });
  placed = 'card';
  expect(await order()).toMatchObject({ reply: 'card', failed: false });
  expect(send).toHaveBeenCalledTimes(1);
});
