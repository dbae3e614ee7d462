/*
 * Checks counted limits, daily limits and locks against a faked clock, which each test sets before
 * it calls `Throttle` and moves on by setting it again.
 */
import { Throttle } from './Throttle';

const at = (time: string) => jest.useFakeTimers({ now: new Date(time) });
const repeat = <Result>(times: number, action: () => Result) =>
  Array.from({ length: times }, action);

test('limits: once, a number of times, and once a day', () => {
  at('2026-03-22T23:59:00');
  const did: string[] = [];
  const act = () => did.push('action');
  const instead = () => did.push('instead');
  repeat(2, () => Throttle.once('once', act, instead));
  // `splice(0)` also empties the list, so the last expectation sees the daily calls only.
  expect(did.splice(0)).toEqual(['action', 'instead']);

  expect(repeat(4, () => Throttle.within_limit('limit', 3))).toEqual([true, true, true, false]);

  expect(Throttle.below_daily_limit('day', 1)).toBe(true);
  repeat(2, () => Throttle.daily('day', act, instead));
  Throttle.daily('day', act, instead, true);
  expect(Throttle.below_daily_limit('day', 1)).toBe(false);
  at('2026-03-23T00:00:00');
  Throttle.daily('day', act, instead);
  // The day's first call acts, the second is turned away, the forced one acts regardless, and
  // after midnight a new key starts from 0.
  expect(did).toEqual(['action', 'instead', 'action', 'action']);
});

test('a lock ends at its time', () => {
  at('2026-03-22T10:00:00');
  Throttle.lock('rating', 2, 'days');
  at('2026-03-24T09:59:59');
  expect(Throttle.locked('rating')).toBe(true);
  // A lock holds only while its end is later than now, so it is open at that very moment.
  at('2026-03-24T10:00:00');
  expect(Throttle.locked('rating')).toBe(false);
});
