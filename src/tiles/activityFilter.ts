import type { ActivityModel } from '../lib/records/ActivityModel';
import type { InstalledAppModel } from '../lib/records/InstalledAppModel';
import { toPoints } from '../lib/records/points';
import { usageRow } from '../offers/activityRows';
import { activityOf, bonusesOf } from './activityPicks';

/** An activity, with the values by which the member can filter and sort. */
export interface OpenActivity {
  appId: string;
  kind: string;
  points: number;
  activity: ActivityModel;
}

export interface Choice {
  kind?: string;
  appId?: string;
  order?: 'ascending' | 'descending';
}

export interface Section {
  title: string;
  activities: OpenActivity[];
}

/** Order of the activities when a single app is selected. */
const kinds = ['app_usage', 'goal', 'initial_purchase', 'purchase', 'ad_supported'];

const sections: readonly [title: string, kind: string][] = [
  ['USE TIME', 'app_usage'],
  ['GOALS', 'goal'],
  ['PURCHASES', 'purchase'],
  ['WATCHING ADS', 'ad_supported'],
];

/** Returns the open bonuses of all apps, and daily use for apps that pay for it, even if today's is done. */
export function openActivities(apps: readonly InstalledAppModel[]): OpenActivity[] {
  return apps.flatMap((app) => {
    const appId = String(app.id);
    const bonuses = bonusesOf([app])
      .filter(({ bonus }) => {
        const { available, completed_at, hidden, locked } = bonus;
        return available && !completed_at && !hidden && !locked;
      })
      .map((candidate) => ({
        appId,
        kind: candidate.bonus.bonus_type ?? '',
        points: toPoints(candidate.bonus.points),
        activity: activityOf(candidate),
      }));
    const usage = usageRow(app).map((activity) => ({
      appId,
      kind: 'app_usage',
      points: toPoints(app.daily_points),
      activity,
    }));
    return [...bonuses, ...usage];
  });
}

export function choose(all: readonly OpenActivity[], { kind, appId, order }: Choice) {
  const ofApp = appId
    ? kinds.flatMap((one) => all.filter((entry) => entry.kind === one && entry.appId === appId))
    : all;
  const chosen = kind ? ofApp.filter((entry) => isOf(entry, kind)) : [...ofApp];
  if (!order) return chosen;
  const sorted = chosen.sort((one, other) => one.points - other.points);
  return order === 'ascending' ? sorted : sorted.reverse();
}

/** Groups activities by kind. Empty sections are left out. */
export const sectionsOf = (all: readonly OpenActivity[]): Section[] =>
  sections
    .map(([title, kind]) => ({ title, activities: all.filter((entry) => isOf(entry, kind)) }))
    .filter(({ activities }) => activities.length);

/** Whether an activity is of a kind. First purchases count as purchases too. */
const isOf = (entry: OpenActivity, kind: string) =>
  entry.kind === kind || (kind === 'purchase' && entry.kind === 'initial_purchase');
