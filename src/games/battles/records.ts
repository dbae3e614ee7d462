import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { serverNow } from '../../lib/server/serverClock';
import { battleHour, beginningOf } from './battleHours';
import { shortestDelay } from './phoneDelay';

/** A series of battles in one app, at the same hours of certain days. */
export interface SeriesRecord {
  id?: number;
  title: string;
  description: string;
  /** Opens the app on this phone. Undefined if the app doesn't exist for it. */
  app_id?: string;
  icon?: string;
  /** The first screenshot of the app. */
  picture?: string;
  days: string[];
  /** When the battles begin, in Pacific time: "9am", "12pm". */
  hours: string[];
  /** The number of turns in each battle that cost nothing. */
  free_turns: number;
  /** The most turns that a member can play in one battle. */
  max_turns: number;
  /** The bonus points for reaching certain scores. */
  levels: readonly { score?: number; points?: number }[];
  /** The most bonus points that a member can earn in an hour. */
  level_point_cap: number;
}

/** A contest in an app that lasts for an hour. */
export interface BattleRecord {
  id: number;
  title: string;
  icon?: string;
  /** The jackpot. */
  reward_points: number;
  /** The battle was running when the server sent it; see `isOver`. */
  live: boolean;
  series: SeriesRecord;
  /** Undefined for an ended battle without a date. */
  begins?: Date;
  ends?: Date;
}

/** A player's entry in a battle. A player who hasn't joined has an entry without an `id`. */
export interface EntryRecord {
  id?: number;
  player_id?: number | string;
  player?: { name?: string | null } | null;
  total_score?: number;
  turns?: readonly unknown[] | null;
  /** The number of turns that were bought. */
  paid_turns?: number;
  /** The rank on the leaderboard, starting at 1. */
  position?: number;
  battle?: BattleRecord;
}

interface SentApp {
  icon?: string | null;
  screenshots?: string[] | null;
  android_package_name?: string | null;
  itunes_id?: string | number | null;
}

export interface SentSeries {
  id?: number;
  title?: string | null;
  description?: string | null;
  android_app?: SentApp | null;
  ios_app?: SentApp | null;
  days?: string[] | null;
  hours?: string[] | null;
  free_turns?: number | null;
  max_turns?: number | null;
  levels?: SeriesRecord['levels'] | Record<string, SeriesRecord['levels'][number]> | null;
  level_point_cap?: number | null;
}

export interface SentBattle {
  id?: number;
  /** "2026-07-25", in Pacific time. */
  date?: string | null;
  /** The hour at which the battle begins, from 0 to 23, in Pacific time. */
  hour?: number | null;
  live?: boolean | null;
  reward_points?: number | null;
  series?: SentSeries | null;
}

export type SentEntry = Omit<EntryRecord, 'battle'> & { battle?: SentBattle | null };

export function seriesFrom(sent: SentSeries): SeriesRecord {
  const app = appsOf(sent)[0];
  const app_id = Lib.Build.isAndroid() ? app?.android_package_name : app?.itunes_id;
  return {
    id: sent.id,
    title: sent.title ?? '',
    description: sent.description ?? '',
    app_id: app_id ? String(app_id) : undefined,
    icon: app?.icon || undefined,
    picture: app?.screenshots?.[0],
    days: (sent.days ?? []).filter(Boolean),
    hours: (sent.hours ?? []).filter(Boolean),
    free_turns: toPoints(sent.free_turns),
    max_turns: toPoints(sent.max_turns),
    levels: Object.values(sent.levels ?? []),
    level_point_cap: toPoints(sent.level_point_cap),
  };
}

/** Returns undefined for a record that is no battle. `sentAt` is the date of the response that holds it. */
export function battleFrom(
  sent: SentBattle | null | undefined,
  sentAt?: string,
): BattleRecord | undefined {
  if (!sent?.id) return undefined;
  const series = seriesFrom(sent.series ?? {});
  return {
    id: sent.id,
    title: series.title,
    // If the app has no icon for this platform, the one for the other platform is just as good.
    icon: appsOf(sent.series ?? {}).find((app) => app?.icon)?.icon ?? undefined,
    reward_points: toPoints(sent.reward_points) || 10,
    live: Boolean(sent.live),
    series,
    ...hourOf(sent, sentAt),
  };
}

/** A live battle runs in the hour in which it was sent, whatever time zone its `date` and `hour` are in. */
function hourOf({ live, date, hour }: SentBattle, sentAt?: string) {
  if (live) return battleHour(Date.parse(sentAt ?? '') || undefined);
  const begins = date ? beginningOf(date, toPoints(hour)) : undefined;
  return begins && battleHour(begins.getTime());
}

/** Whether the hour of a battle has passed. */
export const isOver = ({ ends }: BattleRecord) =>
  ends !== undefined && serverNow() >= ends.getTime();

/** Whether the server knows the winner of a battle. If it was over when the server sent it, its date doesn't matter. */
export const isDecided = ({ live, ends }: BattleRecord) =>
  !live || ends === undefined || serverNow() >= ends.getTime() + shortestDelay;

export const entryFrom = (sent: SentEntry, sentAt?: string): EntryRecord => ({
  ...sent,
  battle: battleFrom(sent.battle, sentAt),
});

/** Whether an entry belongs to the member who uses this phone. */
export function isMine({ player_id }: EntryRecord): boolean {
  const own = Lib.Member.current.player_id;
  return own !== undefined && String(player_id) === String(own);
}

/** A player without a name is shown with the name of the edition. */
export const playerName = ({ player }: EntryRecord) =>
  player?.name || Lib.Program.first_name() || '';

/** Bought turns are only counted once the player has played a turn, and up to `max_turns`. */
export function turnsLeft({ free_turns, max_turns }: SeriesRecord, entry?: EntryRecord): number {
  const used = entry?.turns?.length ?? 0;
  if (!used) return free_turns;
  const owned = free_turns + toPoints(entry?.paid_turns);
  return Math.max((max_turns ? Math.min(owned, max_turns) : owned) - used, 0);
}

/** Whether the member has used all turns. */
export const isPlayedOut = (series: SeriesRecord, entry?: EntryRecord) =>
  Boolean(entry?.turns?.length) && turnsLeft(series, entry) <= 0;

/** The app of a series for this platform, then the one for the other platform. */
const appsOf = ({ android_app, ios_app }: SentSeries) =>
  Lib.Build.isAndroid() ? [android_app, ios_app] : [ios_app, android_app];
