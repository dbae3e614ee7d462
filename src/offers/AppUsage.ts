import { createElement } from 'react';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import type { Offer } from '../lib/records/OfferModel';
import { Store } from '../lib/Store';
import { Throttle } from '../lib/Throttle';
import { Trigger } from '../lib/Trigger';
import { withTimeout } from '../lib/time/withTimeout';
import { usageStats } from '../platform/usageStats';
import { UsageAccessModal } from './activities/UsageAccessModal';

/** How long other apps were used, as the phone counts it. */
export const AppUsage = {
  /** The last known answer: whether the use of apps can be read. Where nothing is counted, nothing is missing. */
  permitted: false,

  /** False where the phone counts nothing: then the app counts by itself. */
  supported: () => usageStats.isSupported(),
  /** Whether the phone's own count is there to be read. */
  counts: () => AppUsage.supported() && AppUsage.permitted,

  /** Whether the member still has to allow it; false where nothing is counted. */
  async needPermission(): Promise<boolean> {
    const isNeeded = AppUsage.supported() && (await usageStats.needPermission());
    AppUsage.permitted = !isNeeded;
    return isNeeded;
  },

  async havePermission(): Promise<boolean> {
    if (await AppUsage.needPermission()) return false;
    if (!Lib.Member.isDeveloper()) Store.set('permissions.existingApps', true);
    Throttle.once('event/track/usage_access_enabled', () =>
      Lib.Event.track('usage_access_enabled'),
    );
    return true;
  },

  /** Shows the request. */
  requestPermission: () => Lib.Modals.component(createElement(UsageAccessModal)),
  /** Opens the phone's settings. */
  grantPermission: () => usageStats.grantPermission(),

  getPermissionsIfNeeded: limit(1000, 'first', async () => {
    if (await AppUsage.needPermission()) AppUsage.requestPermission();
  }),

  /**
   * Milliseconds by package name, from so many days ago until now (0: today). Nothing when the phone
   * does not answer in time.
   */
  async getUsageStats(
    offers: Offer | readonly Offer[],
    days: number,
    patience = 2000,
  ): Promise<Readonly<Record<string, number>> | undefined> {
    if (Lib.Build.isIOS()) return {};
    AppUsage.getPermissionsIfNeeded();
    const apps = [offers].flat().flatMap(({ app }) => app?.android_package_name ?? []);
    const answer = usageStats.usage(days, apps).catch(() => undefined);
    const entries = await withTimeout(answer, patience);
    Lib.Event.track(entries ? 'app_usage_success' : 'app_usage_timeout', { apps });
    if (!entries) return undefined;
    const usage: Record<string, number> = {};
    for (const { packageName, totalTimeInForeground } of entries) {
      usage[packageName] = (usage[packageName] ?? 0) + totalTimeInForeground;
    }
    return usage;
  },
};

Trigger.on('App.resume', 'AppUsage.needPermission', () => {
  AppUsage.needPermission();
});
AppUsage.needPermission();
