import { TestMode } from '../../lib/edition/TestMode';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { changes } from '../../lib/rendering/changes';
import { Throttle } from '../../lib/Throttle';
import { TimeHelper } from '../../lib/time/TimeHelper';

/** The days of a streak and their points. */
export const streakDays = ['250', '500', '1,000', '2,000', '4,000'].map((points, index) => ({
  title: `Day ${index + 1}`,
  points,
}));

/** The name of the daily limit for claims. */
const gate = 'every_day_bonus';
const eventOf = (day: number) => `every_day_bonus_${day}`;

/** The member's current streak and the points that can be claimed for it. */
export function streakBonus() {
  const { CheckPoints, DailyBonus, Member, Targeting } = Lib;
  const days = TestMode.testing
    ? (handles.points_earned_days ?? 0)
    : DailyBonus.consecutiveDaysOver(0);
  const day = Math.min(days, streakDays.length);
  const today = TimeHelper.str_date();
  const hasEarned = toPoints(DailyBonus.daily_points_history[today]) > 0;
  // The member may have claimed it on another phone.
  const claimedOn = Member.isDeveloper() ? '' : Targeting.data?.events?.[gate]?.last_at;
  const isClaimed =
    !Throttle.below_daily_limit(gate, 1) ||
    CheckPoints.has_fired_event(eventOf(day)) ||
    claimedOn?.split(' ', 1)[0] === today;
  return {
    day,
    hasEarned,
    points: isClaimed ? 0 : toPoints(streakDays[day - 1]?.points),
    pointsTomorrow: day ? toPoints(streakDays[day]?.points) : 0,
  };
}

export function claimStreakBonus() {
  const { day, hasEarned, points } = streakBonus();
  if (!hasEarned || !points) return;
  Throttle.daily(gate, () => {
    if (!TestMode.testing) {
      Lib.Event.track(gate);
      Lib.Event.track(eventOf(day));
    }
    Lib.Reward.grant(points, {
      notes: `Use Every Day ${day} on ${TimeHelper.str_date()}`,
      exp: Lib.Member.isDeveloper() ? 'none' : 'day',
      point_type: 'engagement',
      graceful: false,
    });
  });
  changes.notify();
}
