import { Lib } from '../lib/Lib';
import { toPoints } from '../lib/records/points';
import { daysAgo } from '../lib/time/daysAgo';
import type { DailyPoints } from './DailyBonus';

/** Returns whether the member has earned at least so many points on the day that is `daysBack` days ago. */
export function hasEarned(daysBack: number, threshold: number): boolean {
  const points = toPoints(Lib.DailyBonus.daily_points_history[daysAgo(daysBack)]);
  return points > 0 && points >= threshold;
}

/** Caches the lengths of streaks: screens need them at each render, and a streak may last for years. */
const streaks = new WeakMap<DailyPoints, Map<string, number>>();

/** Returns how many days in a row reached the threshold before a day, which is `daysBack` days ago. */
export function streakBefore(daysBack: number, threshold: number): number {
  const history = Lib.DailyBonus.daily_points_history;
  const known = streaks.get(history) ?? new Map<string, number>();
  streaks.set(history, known);
  const key = `${daysAgo(daysBack)} ${threshold}`;
  const counted = known.get(key);
  if (counted !== undefined) return counted;
  let days = 0;
  while (hasEarned(daysBack + days + 1, threshold)) days++;
  known.set(key, days);
  return days;
}
