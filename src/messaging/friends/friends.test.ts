import { dollarsEarned, dollarsToEarn, sinceInstall } from './friends';

test.each([
  [0, [10], 0, 55],
  [9, [10], 45, 55],
  [10, [], 50, 0],
  [10, [10, 0], 55, 100],
  [25, [10, 20], 145, 120],
  [120, Array(12).fill(10), 650, 660],
])(
  '%d friends with a gift card and the bonuses %j pay $%d of $%d',
  (conversions, bonus_schedule, earned, most) => {
    const friends = { installs: 0, recruits: [], conversions, bonus_schedule };
    expect(dollarsEarned(friends)).toBe(earned);
    expect(dollarsToEarn(friends)).toBe(most);
  },
);

test.each([
  [0.9, 'installed today'],
  [1, 'installed 1 day ago'],
  [1500, 'installed 1,500 days ago'],
  [Number.NaN, 'installed today'],
])('a friend who installed the app %d days ago', (days, text) => {
  const recruitment_started_at = days
    ? new Date(Date.now() - days * 86_400_000).toISOString()
    : 'never';
  expect(sinceInstall({ recruitment_started_at })).toBe(text);
});
