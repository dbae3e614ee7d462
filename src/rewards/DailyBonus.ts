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
import { hasEarned, streakBefore } from './streak';

/** Points by day, such as `{ '2026-03-22': 5200 }`. */
export type DailyPoints = Record<string, number | null | undefined>;

declare module '../lib/handles' {
  interface Handles {
    /** Replaces the number of days in a row before today that reached the goal. Only in test builds. */
    consecutive_days?: number;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    /** The server's day of the last check for bonuses. More points may have been earned later that day. */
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
/** The `Throttle` key that tells whether the bonus for a day was requested. */
const throttleKey = (day: string) => Throttle.daily_key('daily-bonus', day);
const beginLoad = newestResponses();

/** The bonus for reaching the daily goal, which grows with each day in a row. */
export const DailyBonus = {
  daily_points_history: {} as DailyPoints,
  /** Until the history has loaded, it is unknown which day of the streak today is. */
  hasHistory: false,
  /** The history was requested, but no request has succeeded yet. */
  hasFailed: false,

  /** Loads the history. This also happens each time the member is loaded. */
  async init(): Promise<DailyPoints | undefined> {
    const isNewest = beginLoad();
    const path = '/member/daily_points_history.json';
    const history = recordOf(await Lib.Remote.get<DailyPoints>(path));
    if (history && isNewest()) setHistory(history, true);
    if (!history) {
      DailyBonus.hasFailed = !DailyBonus.hasHistory;
      Trigger.fire('daily_points_history.updated');
      retryLater('DailyBonus', followPoints);
    }
    return history;
  },

  /** Returns which day of its streak today is, or an earlier day, from 1 to 5. */
  consecutive_days(threshold: number = DailyBonus.goal(), daysBack = 0): number {
    const counted = TestMode.testing ? handles.consecutive_days : undefined;
    return Math.min(1 + (counted ?? streakBefore(daysBack, threshold)), longestStreak);
  },

  /** Returns the number of days in a row with at least so many points. Today counts once it has them. */
  consecutiveDaysOver: (threshold: number): number =>
    streakBefore(0, threshold) + (hasEarned(0, threshold) ? 1 : 0),

  /** Returns the number of completed days, from 0 to 5. Today counts once its bonus was paid. */
  currentDayEarned(): number {
    const today = daysAgo(0);
    const isTodayDone = Throttle.val(throttleKey(today)) && !Lib.Reward.isPending(notesOf(today));
    return DailyBonus.consecutive_days() - (isTodayDone ? 0 : 1);
  },

  /**
   * Returns whether the bonus for a day of the streak, from 1 to 5, was never paid. Days before the oldest
   * reward in the history count as paid.
   */
  isMissing(day: number, history: readonly RewardRecord[]): boolean {
    const isToday = day === DailyBonus.consecutive_days();
    const date = daysAgo(isToday ? 0 : streakBefore(0, DailyBonus.goal()) + 1 - day);
    const goesBack = history.some((reward) => TimeHelper.str_date(earnedAt(reward)) <= date);
    return goesBack && !history.some(({ notes }) => notes === notesOf(date));
  },

  bonus: (daysBack = 0): number =>
    DailyBonus.consecutive_days(DailyBonus.goal(), daysBack) * pointValue('daily_goal_bonus'),
  maxBonus: (): number => longestStreak * pointValue('daily_goal_bonus'),

  goal: (): number => pointValue('daily_goal'),
  /** The goal as a text, such as "5,000". */
  goal_text: (): string => formatNumber(DailyBonus.goal()),
  /** The step of the bonus as a text, such as "500". */
  daily_bonus_text: (): string => formatNumber(pointValue('daily_goal_bonus')),

  /** Picture of the coin for today's day of the streak. */
  image: (): string => Assets.img(`daily-bonus/coin-${DailyBonus.consecutive_days()}x.png`),
};

function setHistory(history: DailyPoints, hasHistory: boolean) {
  DailyBonus.daily_points_history = history;
  DailyBonus.hasHistory = hasHistory;
  DailyBonus.hasFailed = false;
  dispatch(setPoints(history));
  Trigger.fire('daily_points_history.updated');
}

const notesOf = (day: string) => `Daily Bonus ${day}`;

/**
 * Grants the bonuses for all days since the last check, because points may have been earned while the app was
 * closed. A bonus depends on the days before it, so it waits for the history.
 */
async function followPoints() {
  const isSameAccount = rememberAccount();
  const history = await DailyBonus.init();
  if (!history || !isSameAccount() || !DailyBonus.goal() || Lib.Member.isOnboarding()) return;
  const currentDay = serverDay();
  const due = dueBonuses(currentDay).filter(({ day }) => !Throttle.val(throttleKey(day)));
  // Another phone of the member, or an earlier installation, may have requested them.
  const rewards = due.length ? await Lib.Reward.index() : [];
  if (!isSameAccount()) return;
  for (const { day, points } of due) {
    const notes = notesOf(day);
    const isFirst = Throttle.within_limit(throttleKey(day), 1);
    if (!isFirst || rewards?.some((reward) => reward.notes === notes)) continue;
    // If the look-up has failed, the server may refuse the bonus. The member must not see that.
    Lib.Reward.grant(points, { notes, point_type: 'engagement', graceful: true });
  }
  Store.set('DailyBonus.day', currentDay);
}

/** The days that may be today for the server, as its midnight may not be the phone's. */
const possibleDays = () => [1, 0, -1].map(daysAgo);

/** Returns the server's day: the one to which the points in the member's record belong. */
function serverDay(): string {
  const points = toPoints(Lib.Member.current.daily_points);
  const hasThem = (day: string) => toPoints(DailyBonus.daily_points_history[day]) === points;
  // A record without points doesn't show that tomorrow has begun.
  const days = points ? possibleDays() : [daysAgo(1)];
  // If several days have as many points, it is safe to take the first one: the others are checked again.
  return days.find(hasThem) ?? daysAgo(0);
}

/** Returns the bonuses for the days since the last check on which the goal was reached. */
function dueBonuses(currentDay: string): { day: string; points: number }[] {
  const goal = DailyBonus.goal();
  const lastCheck = Store.get('DailyBonus.day', currentDay);
  const due = [];
  // For the server, it may already be tomorrow.
  for (let daysBack = -1; daysAgo(daysBack) >= lastCheck; daysBack += 1) {
    const day = daysAgo(daysBack);
    // The history may lack the current day.
    const latest = day === currentDay ? Lib.Member.current.daily_points : 0;
    const points = toPoints(DailyBonus.daily_points_history[day] || latest);
    if (points >= goal) due.push({ day, points: DailyBonus.bonus(daysBack) });
  }
  return due;
}

Trigger.on(['Member.loaded', 'Member.signin'], 'DailyBonus', () => {
  followPoints();
});
onAccountSwitch('DailyBonus', () => {
  for (const day of possibleDays()) Throttle.rm(throttleKey(day));
  Store.rm('DailyBonus.day');
  setHistory({}, false);
});
