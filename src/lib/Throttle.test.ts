import { servers } from '../../test/servers';
import { Throttle } from './Throttle';

const at = (time: string) => jest.useFakeTimers({ now: new Date(time) });
const repeat = <Answer>(times: number, action: () => Answer) =>
  Array.from({ length: times }, action);

test('once, so many times, and once a day', () => {
  at('2026-03-22T23:59:00');
  const did: string[] = [];
  const act = () => did.push('action');
  const instead = () => did.push('instead');
  repeat(2, () => Throttle.once('once', act, instead));
  expect(did.splice(0)).toEqual(['action', 'instead']);

  expect(repeat(4, () => Throttle.within_limit('limit', 3))).toEqual([true, true, true, false]);

  expect(Throttle.below_daily_limit('day', 1)).toBe(true);
  repeat(2, () => Throttle.daily('day', act, instead));
  Throttle.daily('day', act, instead, true);
  expect(Throttle.below_daily_limit('day', 1)).toBe(false);
  expect(Throttle.val_today('day')).toBe(1);
  at('2026-03-23T00:00:00');
  Throttle.daily('day', act, instead);
  expect(did).toEqual(['action', 'instead', 'action', 'action']);
});

test('so many times in a fixed window', () => {
  at('2026-03-22T10:00:50');
  const pass = () => Throttle.rate_limit('rate', 60, 2);
  expect(repeat(3, pass)).toEqual([true, true, false]);
  at('2026-03-22T10:01:00');
  expect(pass()).toBe(true);
  expect(repeat(3, () => Throttle.rate_limit('rate', 0))).toEqual([true, true, true]);
});

test('not before a certain time', () => {
  at('2026-03-22T10:00:00');
  Throttle.lock('rating', 2, 'days');
  at('2026-03-24T09:59:59');
  expect(Throttle.locked('rating')).toBe(true);
  at('2026-03-24T10:00:00');
  expect(Throttle.locked('rating')).toBe(false);
});

test.each([
  [{ result: 'success' }, 200, true],
  [{ result: 'throttled' }, 200, false],
  [{ error: 'no' }, 500, undefined],
])('the server answers %j', async (reply, status, isOpen) => {
  servers.answer('GET /throttle', reply, status);
  expect(await Throttle.remote_limit('key', 1, 1, 'days')).toBe(isOpen);
});
