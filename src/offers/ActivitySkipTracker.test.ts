import { ActivitySkipTracker } from './ActivitySkipTracker';

const hour = 3_600_000;

test.each<[string, boolean, skips: number, ttc: number | null, usage: number, hours?: number]>([
  ['never asked', true, 0, null, 0],
  ['quick goal, enough use', true, 1, 30, 900],
  ['quick goal, little use', false, 1, 30, 899],
  ['unknown time', false, 1, null, 9999],
  ['no time at all', true, 1, 0, 900],
  ['longer goal', false, 1, 31, 1799],
  ['long goal', true, 1, 120, 2700],
  ['asked twice today', false, 2, 30, 900, 23],
  ['asked twice yesterday', true, 2, 30, 900, 25],
  ['asked three times', false, 3, 30, 9999, 99],
])('%s: the member may be asked again: %s', (guid, expected, skips, ttc, usage, hours = 0) => {
  jest.useFakeTimers();
  const goal = { guid, ttc };
  for (let skip = 0; skip < skips; skip++) ActivitySkipTracker.set(goal, { total_usage: 100 });
  jest.setSystemTime(Date.now() + hours * hour);
  expect(ActivitySkipTracker.canDisplay(goal, { total_usage: 100 + usage })).toBe(expected);
});
