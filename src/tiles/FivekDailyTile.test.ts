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
