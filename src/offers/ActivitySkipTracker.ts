import type { Activity } from '../lib/records/ActivityModel';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import { Store } from '../lib/Store';
import { Trigger } from '../lib/Trigger';
import { isOlderThan } from '../lib/time/isOlderThan';

interface SkippedPrompt {
  /** The total seconds that the app was used when the member declined. */
  usage: number;
  skipCount: number;
  skippedAt: string;
}

declare module '../lib/Trigger' {
  interface Events {
    /** The member has said that a goal isn't reached yet. */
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

/** Decides when the member may be asked again whether a goal was reached. */
export const ActivitySkipTracker = {
  canDisplay(activity?: Activity | null, app?: InstalledApp | null): boolean {
    const skipped = ActivitySkipTracker.getDetails(activity);
    if (!skipped || !activity || !app) return true;
    const { usage, skipCount, skippedAt } = skipped;
    if (skipCount >= 3) return false;
    if (skipCount > 1 && !isOlderThan(skippedAt, 1)) return false;
    return activity.ttc != null && (app.total_usage ?? 0) - usage >= neededUsage(activity.ttc);
  },

  /** Records that the member said no. */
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

/** The seconds of use before the next question. Goals that take most players longer require more. */
function neededUsage(minutes: number) {
  if (minutes <= 30) return 900;
  return minutes < 120 ? 1800 : 2700;
}
