import { intents } from './intents';
import { phoneModule } from './phoneModule';
import { timeInFront, type UsageEvent, usageEventType } from './timeInFront';

export interface AppUsage {
  packageName: string;
  /** The usage in milliseconds. */
  totalTimeInForeground: number;
}

/** The usage of other apps, which Android reports once the member allows it. */
export interface UsageStats {
  /** Whether this phone measures the usage of apps. */
  isSupported(): boolean;
  /** Whether the member still has to allow access. False on phones that don't measure usage. */
  needPermission(): Promise<boolean>;
  /** Opens the page in the system's settings where the member can allow access. */
  grantPermission(): void;
  /** Returns the usage since a number of days ago, with 0 for today. An app may have several entries. */
  usage(days: number, packageNames: string[]): Promise<AppUsage[]>;
  /** Returns the usage events of these apps since a number of days ago. */
  events(days: number, packageNames: string[]): Promise<UsageEvent[]>;
}

/**
 * Android's number for totals by month. They are kept for half a year, and those for shorter periods only for
 * weeks.
 */
const inMonths = 2;
const day = 86_400_000;
const timeBefore = (days: number) => Date.now() - days * day;
const eventsSince = async (time: number) =>
  (await phoneModule?.usageEvents(time, Object.values(usageEventType))) ?? [];

export const usageStats: UsageStats = {
  isSupported: () => phoneModule !== null,
  needPermission: async () => phoneModule !== null && !(await phoneModule.hasUsageAccess()),
  grantPermission: () => intents.start('android.settings.USAGE_ACCESS_SETTINGS'),

  async usage(days, packageNames) {
    if (days === 0) return usageToday(packageNames);
    const since = timeBefore(days);
    return (await phoneModule?.usage(inMonths, since, packageNames)) ?? [];
  },

  async events(days, packageNames) {
    const events = await eventsSince(timeBefore(days));
    return events.filter(({ packageName }) => packageNames.includes(packageName));
  },
};

/** Today's usage is calculated from events, because none of Android's own totals starts at midnight. */
async function usageToday(packageNames: string[]): Promise<AppUsage[]> {
  const midnight = new Date().setHours(0, 0, 0, 0);
  // An app that was opened yesterday may still have been open at midnight.
  const events = await eventsSince(midnight - day);
  return Object.entries(timeInFront(events, midnight, Date.now()))
    .filter(([packageName]) => packageNames.includes(packageName))
    .map(([packageName, totalTimeInForeground]) => ({ packageName, totalTimeInForeground }));
}
