import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { TimeHelper } from '../../lib/time/TimeHelper';

/** Battles in one app, at the same hours of certain days. */
export interface SeriesRecord {
  id?: number;
  title: string;
  description: string;
  /** What this phone opens the app by; missing where there is none for it. */
  app_id?: string;
  icon?: string;
  /** The first one that shows the app. */
  picture?: string;
  days: string[];
  /** When a battle begins: "9am", "12pm". */
  hours: string[];
  /** How many turns of a battle cost nothing, and how many it has at most. */
  free_turns: number;
  max_turns: number;
  /** What a score earns besides the jackpot. */
  levels: readonly { score?: number; points?: number }[];
  /** The most that they earn in an hour. */
  level_point_cap: number;
}

/** A contest in an app that lasts for an hour. */
export interface BattleRecord {
  id: number;
  title: string;
  icon?: string;
  /** The jackpot. */
  reward_points: number;
  /** It is running now. */
  live: boolean;
  series: SeriesRecord;
  /** Both are missing when the server has not said. */
  begins?: Date;
  ends?: Date;
}

/** A player's part in a battle. Without an `id` they have none. */
export interface EntryRecord {
  id?: number;
  player_id?: number | string;
  player?: { name?: string | null } | null;
  total_score?: number;
  turns?: readonly unknown[] | null;
  /** How many turns were bought. */
  paid_turns?: number;
  /** The place on the leaderboard of the battle, the first being 1. */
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
  /** "2026-07-25" */
  date?: string | null;
  /** 0 to 23 */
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

/** Nothing for what is no battle. */
export function battleFrom(sent?: SentBattle | null): BattleRecord | undefined {
  if (!sent?.id) return undefined;
  const series = seriesFrom(sent.series ?? {});
  const begins = beginningOf(sent);
  return {
    id: sent.id,
    title: series.title,
    // An app looks the same on the other phones.
    icon: appsOf(sent.series ?? {}).find((app) => app?.icon)?.icon ?? undefined,
    reward_points: toPoints(sent.reward_points) || 10,
    live: Boolean(sent.live),
    series,
    begins,
    ends: begins && TimeHelper.add(begins, 1, 'hours'),
  };
}

export const entryFrom = (sent: SentEntry): EntryRecord => ({
  ...sent,
  battle: battleFrom(sent.battle),
});

/** Whether it is the entry of the member who holds the phone. */
export function isMine({ player_id }: EntryRecord): boolean {
  const own = Lib.Member.current.player_id;
  return own !== undefined && String(player_id) === String(own);
}

/** Who has no name bears that of the edition. */
export const playerName = ({ player }: EntryRecord) =>
  player?.name || Lib.Program.first_name() || '';

/** Turns that were bought count from the first turn on, up to the most that a battle has. */
export function turnsLeft({ free_turns, max_turns }: SeriesRecord, entry?: EntryRecord): number {
  const used = entry?.turns?.length ?? 0;
  if (!used) return free_turns;
  const owned = free_turns + toPoints(entry?.paid_turns);
  return Math.max((max_turns ? Math.min(owned, max_turns) : owned) - used, 0);
}

/** Whether more play would no longer count. */
export const isPlayedOut = (series: SeriesRecord, entry?: EntryRecord) =>
  Boolean(entry?.turns?.length) && turnsLeft(series, entry) <= 0;

/** The app of a series for this phone, and that for the others. */
const appsOf = ({ android_app, ios_app }: SentSeries) =>
  Lib.Build.isAndroid() ? [android_app, ios_app] : [ios_app, android_app];

function beginningOf({ date, hour }: SentBattle): Date | undefined {
  if (!date) return undefined;
  const begins = TimeHelper.dayOf(date);
  begins.setHours(toPoints(hour));
  return Number.isNaN(begins.getTime()) ? undefined : begins;
}
