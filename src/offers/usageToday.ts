import { Lib } from '../lib/Lib';
import type { Activity } from '../lib/records/ActivityModel';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import type { Challenge } from '../lib/records/offerRecords';

interface UsageToday {
  seconds: number;
  /** Seconds that are asked for. */
  target: number;
  /** May exceed 100. */
  percent: number;
  /** Never 0. */
  minutesLeft: number;
}

/**
 * How long an app was used, out of what a day of use asks for, or the activity or challenge when it
 * asks for use of its own.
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

/** A day that was paid is full, whatever else is counted. */
function usageOfDay(app: InstalledApp, target: number) {
  if (!Lib.Orbexa.Usage.canToday(app.offer)) return target;
  return Lib.AppUsage.counts()
    ? Lib.Orbexa.Install.usage_change(app)
    : Lib.InstallUsage.get_daily_usage(app);
}

/** All seconds of use that are known, also those that the server has not heard of. */
const totalUsage = (app: InstalledApp) =>
  Lib.AppUsage.counts()
    ? (Lib.Orbexa.Install.total_usage[app.bundle ?? ''] ?? app.total_usage ?? 0)
    : Lib.InstallUsage.get_total_usage(app);
