import { Assets } from '../account/Assets';
import { dispatch, setPoints } from '../lib/actions';
import { TestMode } from '../lib/edition/TestMode';
import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { onAccountSwitch } from '../lib/onAccountSwitch';
import { formatNumber, toPoints } from '../lib/records/points';
import { rememberAccount } from '../lib/rememberAccount';
import { Store } from '../lib/Store';
import { newestResponses } from '../lib/server/newestResponses';
import { recordOf } from '../lib/server/response';
import { retryLater } from '../lib/server/retryLater';
import { Throttle } from '../lib/Throttle';
import { Trigger } from '../lib/Trigger';
import { daysAgo } from '../lib/time/daysAgo';
import { TimeHelper } from '../lib/time/TimeHelper';
import { earnedAt } from './earnedAt';
import { pointValue } from './pointValue';
import type { RewardRecord } from './Reward';

/** Points by day: `{ '2026-03-22': 5200 }`. */
export type DailyPoints = Record<string, number | null | undefined>;

declare module '../lib/handles' {
  interface Handles {
    /** Only in test builds: the days in a row before today that have reached the goal. */
    consecutive_days?: number;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    /** The day on which the app last looked for a bonus. More points may have come on that day. */
    'DailyBonus.day': string;
  }
}

declare module '../lib/Trigger' {
  interface Events {
    /** The history has loaded, did not load, or was forgotten. */
    'daily_points_history.updated': undefined;
  }
}

/** The bonus grows until the fifth day in a row. */
const longestStreak = 5;
/** Open until today's bonus was asked for. */
const gate = 'daily-bonus';
const beginLoad = newestResponses();

/** The bonus for reaching the daily goal, which grows with each day in a row. */
export const DailyBonus = {
  daily_points_history: {} as DailyPoints,
  /** Until the history has loaded, nobody knows which day of the streak today is. */
  hasHistory: false,
  /** The history was requested and has never come. */
  hasFailed: false,

  /** Loads the history. It comes by itself with each load of the member. */
  async init(): Promise<DailyPoints | undefined> {
    const isNews = beginLoad();
    const path = '/member/daily_points_history.json';
    const history = recordOf(await Lib.Remote.get<DailyPoints>(path));
    if (history && isNews()) keep(history, true);
    if (!history) {
      DailyBonus.hasFailed = !DailyBonus.hasHistory;
      Trigger.fire('daily_points_history.updated');
      retryLater('DailyBonus', followPoints);
    }
    return history;
  },

  /** 1 to 5: the day of the streak that today is. */
  consecutive_days(threshold: number = pointValue('daily_goal')): number {
    const counted = TestMode.testing ? handles.consecutive_days : undefined;
    return Math.min(1 + (counted ?? daysBefore(0, threshold)), longestStreak);
  },

  /** The days in a row with so many points, without an end. Today counts as soon as it has them. */
  consecutiveDaysOver: (threshold: number): number =>
    daysBefore(0, threshold) + (hasEarned(0, threshold) ? 1 : 0),

  /** 0 to 5: the days that are done. Today counts once its bonus was paid. */
  currentDayEarned(): number {
    const isTodayDone =
      !Throttle.below_daily_limit(gate, 1) && !Lib.Reward.isPending(notesOf(TimeHelper.str_date()));
    return DailyBonus.consecutive_days() - (isTodayDone ? 0 : 1);
  },

  /**
   * Whether the bonus for a day of the streak, 1 to 5, never came. From before the history of rewards
   * nobody knows.
   */
  isMissing(day: number, history: readonly RewardRecord[]): boolean {
    const isToday = day === DailyBonus.consecutive_days();
    const date = daysAgo(isToday ? 0 : daysBefore(0, DailyBonus.goal()) + 1 - day);
    const goesBack = history.some((reward) => TimeHelper.str_date(earnedAt(reward)) <= date);
    return goesBack && !history.some(({ notes }) => notes === notesOf(date));
  },

  bonus: (): number => DailyBonus.consecutive_days() * pointValue('daily_goal_bonus'),
  maxBonus: (): number => longestStreak * pointValue('daily_goal_bonus'),

  goal: (): number => pointValue('daily_goal'),
  /** "5,000" */
  goal_text: (): string => formatNumber(DailyBonus.goal()),
  /** "500" */
  daily_bonus_text: (): string => formatNumber(pointValue('daily_goal_bonus')),

  /** The coin of the streak's day. */
  image: (): string => Assets.img(`daily-bonus/coin-${DailyBonus.consecutive_days()}x.png`),
};

const hasEarned = (daysBack: number, threshold: number) => {
  const points = toPoints(DailyBonus.daily_points_history[daysAgo(daysBack)]);
  return points > 0 && points >= threshold;
};

/** Screens ask at each drawing, and a streak may be years long. */
const streaks = new WeakMap<DailyPoints, Map<string, number>>();

/** The days in a row before a day, which may be some days back itself. */
function daysBefore(daysBack: number, threshold: number): number {
  const history = DailyBonus.daily_points_history;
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

function keep(history: DailyPoints, hasHistory: boolean) {
  DailyBonus.daily_points_history = history;
  DailyBonus.hasHistory = hasHistory;
  DailyBonus.hasFailed = false;
  dispatch(setPoints(history));
  Trigger.fire('daily_points_history.updated');
}

const notesOf = (day: string) => `Daily Bonus ${day}`;

/**
 * Grants the bonus of today, and of the days since the app last looked: points may have come while it was
 * away. A bonus grows with the days before it, so without them it has to wait.
 */
async function followPoints() {
  const isSameAccount = rememberAccount();
  const today = TimeHelper.str_date();
  const history = await DailyBonus.init();
  const goal = DailyBonus.goal();
  if (!history || !isSameAccount() || !goal || Lib.Member.isOnboarding()) return;
  // The app stayed open over midnight: the next load of the member looks at the new day.
  if (today !== TimeHelper.str_date()) return;
  // The member's points of today may be those of another day while the phone's clock is wrong.
  if (hasEarned(0, goal)) grant(today, DailyBonus.bonus());
  const lastDay = Store.get('DailyBonus.day', today);
  for (let daysBack = 1; daysAgo(daysBack) >= lastDay; daysBack += 1) {
    const day = Math.min(1 + daysBefore(daysBack, goal), longestStreak);
    if (hasEarned(daysBack, goal)) grant(daysAgo(daysBack), day * pointValue('daily_goal_bonus'));
  }
  Store.set('DailyBonus.day', today);
}

/** Once for each day. */
function grant(day: string, points: number) {
  if (!Throttle.within_limit(Throttle.daily_key(gate, day), 1)) return;
  // A refusal is no news: a phone that the app was installed on anew asks once more.
  Lib.Reward.grant(points, { notes: notesOf(day), point_type: 'engagement', graceful: true });
}

Trigger.on(['Member.loaded', 'Member.signin'], 'DailyBonus', () => {
  followPoints();
});
onAccountSwitch('DailyBonus', () => {
  Throttle.rm_today(gate);
  Store.rm('DailyBonus.day');
  keep({}, false);
});
