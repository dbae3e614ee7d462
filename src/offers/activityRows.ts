import { Lib } from '../lib/Lib';
import { ActivityModel } from '../lib/records/ActivityModel';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import type { Challenge } from '../lib/records/offerRecords';
import { textOf } from '../lib/records/textOf';
import { usageToday } from './usageToday';

export interface ActivityRows {
  open: ActivityModel[];
  completed: ActivityModel[];
  /** Activities that can be done several times a day: "Max Out Daily Points". */
  daily: ActivityModel[];
}

/** The activities of an installed app: the first purchase, a day of use, then the goals. */
export function activityRows(app: InstalledApp): ActivityRows {
  const bonuses = (app.bonuses ?? [])
    .filter(({ hidden }) => !hidden)
    .sort((a, b) => (a.position ?? 0) - (b.position ?? 0));
  const activities = Lib.Orbexa.Network.mapBonusesToActivities(bonuses, app);
  const isDaily = ({ daily_cap }: ActivityModel) => (daily_cap ?? 0) > 1;
  const isPurchase = ({ challenge_type }: ActivityModel) => challenge_type === 'initial_purchase';
  const once = activities.filter((activity) => !isDaily(activity));

  const rows = [
    ...once.filter(isPurchase).slice(0, 1),
    ...usageRow(app, Lib.Orbexa.Challenge.getExtendedUsage(app.bundle)),
    ...once.filter((activity) => !isPurchase(activity)),
  ];
  return {
    open: rows.filter(({ is_completed }) => !is_completed),
    completed: rows.filter(({ is_completed }) => is_completed),
    daily: activities.filter(isDaily),
  };
}

/**
 * The row for a day of use, or for the longer use that a challenge requires. Empty for apps that don't pay
 * for use.
 */
export function usageRow(app: InstalledApp, extended?: Challenge): ActivityModel[] {
  const isPaid = app.campaign_type === 'ongoing_usage' && app.ongoing_usage_unlocked;
  if (!isPaid || app.completed_at) return [];
  const isDone = extended
    ? usageToday(app, extended).percent >= 100
    : !Lib.Orbexa.Usage.canToday(app.offer);
  const now = new Date().toString();
  return [
    new ActivityModel({
      app_id: textOf(app.bundle),
      app_title: app.title,
      challenge_title:
        extended?.challenge_title ?? Lib.Orbexa.Network.targetSessionDurationDisplayString(),
      challenge_type: 'app_usage',
      completed: isDone,
      completed_at: isDone ? now : '',
      daily_cap: 1,
      daily_count_date: now,
      icon: app.icon,
      incremental_usage: extended?.incremental_usage ?? 0,
      start_usage: extended?.start_usage ?? 0,
      total_cap: 1,
      total_count: 0,
      total_points: extended?.total_points ?? app.daily_points ?? 0,
      weight: 1,
    }),
  ];
}
