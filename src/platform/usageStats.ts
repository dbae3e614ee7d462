import { intents } from './intents';
import { phoneModule } from './phoneModule';
import { timeInFront, type UsageEvent, usageEventType } from './timeInFront';

export interface AppUsage {
  packageName: string;
  /** Milliseconds. */
  totalTimeInForeground: number;
}

/** How long other apps were used, which Android tells once the member allows it. */
export interface UsageStats {
  /** Whether this phone counts use at all. */
  isSupported(): boolean;
  /** True while access is still to be asked for; false also on a phone that counts no usage. */
  needPermission(): Promise<boolean>;
  /** Opens the system's page where the member allows it. */
  grantPermission(): void;
  /** From a number of days ago until now (0: today). An app may have several entries. */
  usage(days: number, packageNames: string[]): Promise<AppUsage[]>;
  /** Which screens of these apps came to the front and left it, since a number of days ago. */
  events(days: number, packageNames: string[]): Promise<UsageEvent[]>;
}

/** By Android's own number. It keeps months for half a year, and shorter periods only for weeks. */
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

/** Android's own sums cover whole periods, and none of them begins at midnight. */
async function usageToday(packageNames: string[]): Promise<AppUsage[]> {
  const midnight = new Date().setHours(0, 0, 0, 0);
  // What was opened yesterday may still have been in front.
  const events = await eventsSince(midnight - day);
  return Object.entries(timeInFront(events, midnight, Date.now()))
    .filter(([packageName]) => packageNames.includes(packageName))
    .map(([packageName, totalTimeInForeground]) => ({ packageName, totalTimeInForeground }));
}
