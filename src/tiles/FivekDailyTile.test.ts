import { Lib } from '../lib/Lib';
import { daysAgo } from '../lib/time/daysAgo';
import { streakLine, streakTitle } from './FivekDailyTile';

test.each([
  [
    3750,
    0,
    false,
    'Earn 500 Bonus Points!',
    "You're 1,250 points away from getting today's 500 point bonus.",
  ],
  [5000, 2, false, 'Keep It Up', 'Come back tomorrow to continue your streak!'],
  [5000, 3, true, 'You Earned +1,500 Points!', 'Come back tomorrow to continue your streak!'],
  [
    100,
    4,
    false,
    'Earn 2,500 Bonus Points!',
    'Earn 4,900 more points today to keep this streak alive for 2,500 points daily!',
  ],
  [7500, 5, true, 'Keep It Up', 'Come back tomorrow to continue your streak!'],
])('%i points after %i days (paid: %s)', (points, daysDone, isPaid, title, line) => {
  const streak = { points, daysDone, isPaid, topBonus: 2500 };
  expect([streakTitle(streak), streakLine(streak).join('')]).toEqual([title, line]);
});

test('a day without its bonus counts as unpaid, as far as the history goes back', () => {
  jest.spyOn(Lib.Config, 'val').mockReturnValue(5000);
  Lib.DailyBonus.daily_points_history = Object.fromEntries(
    [1, 2, 3].map((days) => [daysAgo(days), 6000]),
  );
  const at = (days: number, notes = 'Trivia') => ({ date: `${daysAgo(days)}T12:00:00`, notes });
  const history = [at(1, `Daily Bonus ${daysAgo(1)}`)];
  const missing = (rewards: typeof history) =>
    [1, 2, 3].map((day) => Lib.DailyBonus.isMissing(day, rewards));
  expect(missing(history)).toEqual([false, false, false]);
  expect(missing([...history, at(2)])).toEqual([false, true, false]);
  expect(missing([...history, at(3)])).toEqual([true, true, false]);
});
