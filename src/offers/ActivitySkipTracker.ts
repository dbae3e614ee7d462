import type { Activity } from '../lib/records/ActivityModel';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import { Store } from '../lib/Store';
import { Trigger } from '../lib/Trigger';
import { isOlderThan } from '../lib/time/isOlderThan';

interface SkippedPrompt {
  /** The app's seconds of use at that time. */
  usage: number;
  skipCount: number;
  skippedAt: string;
}

declare module '../lib/Trigger' {
  interface Events {
    /** The member has said that a goal is not reached yet. */
    'Activity.skipped': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    [skipped: `manualCompletionPromptStatus.${string}`]: SkippedPrompt;
  }
}

const never: SkippedPrompt = { usage: 0, skipCount: 0, skippedAt: '' };
const keyOf = ({ guid }: Activity) => `manualCompletionPromptStatus.${guid}` as const;

/** When a member may be asked again whether they have reached a goal. */
export const ActivitySkipTracker = {
  canDisplay(activity?: Activity | null, app?: InstalledApp | null): boolean {
    const skipped = ActivitySkipTracker.getDetails(activity);
    if (!skipped || !activity || !app) return true;
    const { usage, skipCount, skippedAt } = skipped;
    if (skipCount >= 3) return false;
    if (skipCount > 1 && !isOlderThan(skippedAt, 1)) return false;
    return activity.ttc != null && (app.total_usage ?? 0) - usage >= neededUsage(activity.ttc);
  },

  /** Notes that the member has said no. */
  set(activity: Activity, app?: InstalledApp | null) {
    const { skipCount } = ActivitySkipTracker.getDetails(activity) ?? never;
    Store.set(keyOf(activity), {
      usage: app?.total_usage ?? 0,
      skipCount: skipCount + 1,
      skippedAt: new Date().toISOString(),
    });
    Trigger.fire('Activity.skipped');
  },

  getDetails(activity?: Activity | null): SkippedPrompt | undefined {
    const details = activity ? Store.get(keyOf(activity), never) : never;
    return details === never ? undefined : details;
  },
};

/** The longer most players need for a goal, the more the app has to be used before the next question. */
function neededUsage(minutes: number) {
  if (minutes <= 30) return 900;
  return minutes < 120 ? 1800 : 2700;
}
