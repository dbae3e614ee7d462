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

/** The use of other apps as the phone counts it, and the permission to read it. */
export const AppUsage = {
  /** Whether the permission was granted at the last check. True on phones that don't count use. */
  permitted: false,

  /** Whether the phone counts the use of apps. If it doesn't, our app counts. */
  supported: () => usageStats.isSupported(),
  /** Whether the phone counts use and the member lets us read it. */
  counts: () => AppUsage.supported() && AppUsage.permitted,

  /** Whether the member still has to grant the permission. False on phones that don't count use. */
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

  /** Asks the member for the permission. */
  requestPermission: () => Lib.Modals.component(createElement(UsageAccessModal)),
  /** Opens the phone's settings, where the member grants the permission. */
  grantPermission: () => usageStats.grantPermission(),

  getPermissionsIfNeeded: limit(1000, 'first', async () => {
    if (await AppUsage.needPermission()) AppUsage.requestPermission();
  }),

  /**
   * Returns how long apps were used today and in the `days` days before, in milliseconds by package name.
   * Undefined if the phone doesn't respond in time.
   */
  async getUsageStats(
    offers: Offer | readonly Offer[],
    days: number,
    timeout = 2000,
  ): Promise<Readonly<Record<string, number>> | undefined> {
    if (Lib.Build.isIOS()) return {};
    AppUsage.getPermissionsIfNeeded();
    const apps = [offers].flat().flatMap(({ app }) => app?.android_package_name ?? []);
    const answer = usageStats.usage(days, apps).catch(() => undefined);
    const entries = await withTimeout(answer, timeout);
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
