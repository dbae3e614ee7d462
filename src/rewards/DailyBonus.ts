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
    /** The bonuses up to this day are settled: they were requested, or can't be earned any more. */
    'DailyBonus.settledUntil': string;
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
/** Older bonuses are left out: the list of rewards may not show any more that another phone has requested them. */
const oldestDueDay = 7;
const beginLoad = newestResponses();

/**
 * Pays a bonus for each day that has reached the goal, as soon as the history of points shows it. Points may also
 * arrive while the app is closed, so the bonus may be for an earlier day.
 */
async function payBonuses() {
  const isSameAccount = rememberAccount();
  const history = await DailyBonus.init();
  if (!history || !isSameAccount() || !DailyBonus.goal()) return;
  const isOnboarding = Lib.Member.isOnboarding();
  // The days of the onboarding, and those before this installation, pay no bonus here.
  if (isOnboarding || !settledUntil()) settle(isStillYesterday() ? 2 : 1);
  if (isOnboarding) return;
  // Another phone of the member, or an earlier installation, may have requested them. If the list doesn't load, it is
  // better to ask twice than never.
  const rewards = dueDays().length ? await Lib.Reward.index() : [];
  if (!isSameAccount()) return;
  // Another call may have paid some of them in the meantime, so this looks again.
  for (const daysBack of dueDays()) {
    settle(daysBack);
    const notes = notesOf(daysAgo(daysBack));
    if (rewards?.some((reward) => reward.notes === notes)) continue;
    // If another phone was faster, the member must not see the refusal.
    Lib.Reward.grant(DailyBonus.bonus(daysBack), {
      notes,
      point_type: 'engagement',
      graceful: true,
    });
  }
  // Once today has points, the days before it get no more. If the goal is lowered, they must not be paid.
  if (hasEarned(0, 1)) settle(1);
}

/** Returns the days whose bonus is due, oldest first. Each is a number of days ago. */
function dueDays(): number[] {
  const goal = DailyBonus.goal();
  const due = [];
  // For the server, it may already be tomorrow.
  for (let daysBack = oldestDueDay; daysBack >= -1; daysBack -= 1) {
    const isOpen = daysAgo(daysBack) > settledUntil();
    if (isOpen && hasEarned(daysBack, goal)) due.push(daysBack);
  }
  return due;
}

const settledUntil = () => Store.get('DailyBonus.settledUntil', '');

/** Settles the bonus of a day, and of all days before it. */
function settle(daysBack: number) {
  const day = daysAgo(daysBack);
  if (day > settledUntil()) Store.set('DailyBonus.settledUntil', day);
}

/** Whether the server still counts yesterday's points, because its midnight is later than the phone's. */
const isStillYesterday = () =>
  toPoints(Lib.Member.current.daily_points) ===
  toPoints(DailyBonus.daily_points_history[daysAgo(1)]);

const notesOf = (day: string) => `Daily Bonus ${day}`;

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
      retryLater('DailyBonus', payBonuses);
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
    const isTodayDone =
      hasEarned(0, DailyBonus.goal()) &&
      today <= settledUntil() &&
      !Lib.Reward.isPending(notesOf(today));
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

Trigger.on(['Member.loaded', 'Member.signin'], 'DailyBonus', () => {
  payBonuses();
});
onAccountSwitch('DailyBonus', () => {
  Store.rm('DailyBonus.settledUntil');
  setHistory({}, false);
});
