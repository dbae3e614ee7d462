import { TestMode } from '../../lib/edition/TestMode';
import { Lib } from '../../lib/Lib';
import { changes } from '../../lib/rendering/changes';
import { Store } from '../../lib/Store';
import { TimeHelper } from '../../lib/time/TimeHelper';

declare module '../../lib/Store' {
  interface StoredValues {
    'easy/points/level': number;
    /** The start of the current wait. */
    'easy/points/started_at': string;
  }
}

/** The points for each visit, and the wait before it. The last level repeats. */
const levels = [
  { points: 25, minutes: 0 },
  { points: 50, minutes: 1 },
  { points: 100, minutes: 2 },
  { points: 200, minutes: 5 },
  { points: 300, minutes: 15 },
  { points: 400, minutes: 60 },
  { points: 500, minutes: 120 },
  { points: 500, minutes: 240 },
] as const;
const last = levels.length - 1;

/** The member's level, and when its points can be collected. */
export function comebackLevel() {
  const startedAt = Date.parse(Store.get('easy/points/started_at', ''));
  const number = startedAt ? Store.get('easy/points/level', 0) : 0;
  const { points, minutes } = levels[number] ?? levels[0];
  const endAt = minutes ? startedAt + (TestMode.testing ? 5000 : minutes * 60_000) : 0;
  return { number, points, endAt, isAvailable: Date.now() >= endAt };
}

/** Pays the current level if its wait is over. Then the wait for the next level begins. */
export function collectComebackPoints() {
  const { number, points, isAvailable } = comebackLevel();
  if (!isAvailable) return;
  Store.set('easy/points/level', Math.min(number + 1, last));
  Store.set('easy/points/started_at', TimeHelper.isoWithOffset());
  changes.notify();

  Lib.Event.track(`easy_points_level_${number}`);
  Lib.Event.track(`comeback_points_level_${number}`);
  const notes = `Comeback Points - level ${number}${number === last ? ` @ ${thisHour()}` : ''}`;
  Lib.Reward.grant(points, { notes, exp: 'never', point_type: 'engagement' });
}

/** The current hour, such as "03/22/2026 3:00pm". */
function thisHour() {
  const now = new Date();
  const hour = now.getHours();
  return `${TimeHelper.date(now)} ${hour % 12 || 12}:00${hour < 12 ? 'am' : 'pm'}`;
}
