import { Lib } from '../lib/Lib';
import type { Activity } from '../lib/records/ActivityModel';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import type { Challenge } from '../lib/records/offerRecords';

interface UsageToday {
  seconds: number;
  /** The seconds of use that are required. */
  target: number;
  /** This may be more than 100. */
  percent: number;
  /** This is at least 1. */
  minutesLeft: number;
}

/**
 * How long an app was used, compared with what a day of use requires. An activity or a challenge may
 * require a time of its own.
 */
export function usageToday(app: InstalledApp, activity?: Activity | Challenge): UsageToday {
  const target = activity?.incremental_usage || Lib.Orbexa.Network.targetSessionDuration();
  const isOwnCount = Boolean(activity?.incremental_usage || activity?.start_usage);
  const seconds = isOwnCount
    ? Math.max(0, totalUsage(app) - (activity?.start_usage ?? 0))
    : usageOfDay(app, target);
  return {
    seconds,
    target,
    percent: (seconds / target) * 100,
    minutesLeft: Math.max(1, Math.ceil((target - seconds) / 60)),
  };
}

/** A day that is paid counts as complete, whatever the phone says. */
function usageOfDay(app: InstalledApp, target: number) {
  if (!Lib.Orbexa.Usage.canToday(app.offer)) return target;
  return Lib.AppUsage.counts()
    ? Lib.Orbexa.Install.usage_change(app)
    : Lib.InstallUsage.get_daily_usage(app);
}

/** All seconds of use, including those that the server doesn't know of yet. */
const totalUsage = (app: InstalledApp) =>
  Lib.AppUsage.counts()
    ? (Lib.Orbexa.Install.total_usage[app.bundle ?? ''] ?? app.total_usage ?? 0)
    : Lib.InstallUsage.get_total_usage(app);
