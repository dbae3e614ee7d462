import { TestMode } from '../lib/edition/TestMode';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import { Trigger } from '../lib/Trigger';
import { findUsage } from './findUsage';
import { canCountToday, forgetReports, pendingTotal, reportUse } from './pendingDays';
import { showPaidDay } from './showPaidDay';
import { correctTotal, reportedTotal } from './totalReports';

declare module '../lib/Trigger' {
  interface Events {
    'Orbexa.Install.usage.updating': undefined;
    /** The phone's totals were read and compared with the server's. */
    'Orbexa.Install.usage.updated': undefined;
  }
}

/** The seconds that each app was used in the last 90 days, by package name. */
const totals: Record<string, number> = {};
const totalOf = ({ bundle }: InstalledApp) => totals[bundle ?? ''];

/** The use of the member's apps as the phone counts it, and reports of new use to the server. */
export const phoneTotals = {
  total_usage: totals as Readonly<typeof totals>,

  /** Reads the phone's totals and reports new use to the server. */
  get_total_usage: limit(5000, 'first and latest', async () => {
    Trigger.fire('Orbexa.Install.usage.updating');
    if (!Lib.AppUsage.supported() || !(await Lib.AppUsage.havePermission())) {
      Lib.InstallUsage.report_missed();
      return;
    }
    await readTotals(Lib.Orbexa.Install.usable());
    phoneTotals.check_for_total_usage_changes();
    Trigger.fire('Orbexa.Install.usage.updated');
  }),

  check_for_total_usage_changes: limit(5000, 'first and latest', () => {
    const { used, found, outdated } = findUsage(Lib.Orbexa.Install.usable(), {
      onPhone: totalOf,
      canCountToday,
      goal: ({ bundle }) => Lib.Orbexa.Challenge.goal(bundle),
      reported: reportedTotal,
      pending: pendingTotal,
      target: Lib.Orbexa.Network.targetSessionDuration(),
    });
    for (const app of used) Lib.Orbexa.Install.opened(app, true);
    for (const { app, total } of outdated) correctTotal(app, total);
    for (const { app } of found) reportUse(app);
  }),

  /**
   * All seconds that an app was used until now: as the phone counts them, or as our app counts them if the
   * phone doesn't.
   */
  async totalUntilNow(app: InstalledApp): Promise<number> {
    const hasPhoneTotal = Lib.AppUsage.counts() && (await readTotals([app]));
    return (hasPhoneTotal && totalOf(app)) || Lib.InstallUsage.get_total_usage(app);
  },

  /** The part of the phone's total since midnight. Undefined if the phone doesn't respond in time. */
  async totalSinceMidnight(app: InstalledApp): Promise<number | undefined> {
    const usage = await Lib.AppUsage.getUsageStats(app.offer ?? [], 0);
    return usage && Math.floor((usage[app.bundle ?? ''] ?? 0) / 1000);
  },

  track_usage: reportUse,
  display_usage: showPaidDay,
  forgetReports,

  /** The seconds of use that the server doesn't know of yet. Once today is paid, these are all seconds. */
  usage_change(app: InstalledApp): number {
    const played = TestMode.testing && Lib.Persona.findInstall(app.id);
    const total = played ? (played.total_usage ?? 0) : totalOf(app);
    if (total === undefined) return 0;
    const isPaid = !Lib.Orbexa.Usage.canToday(app.offer);
    return isPaid ? total : Math.abs(total - (app.total_usage ?? 0));
  },
};

/** Returns whether the phone gave its totals in time. */
async function readTotals(apps: readonly InstalledApp[]): Promise<boolean> {
  const offers = apps.flatMap(({ offer }) => offer ?? []);
  const usage = await Lib.AppUsage.getUsageStats(offers, 90, 30_000);
  for (const [name, time] of Object.entries(usage ?? {})) totals[name] = Math.floor(time / 1000);
  return usage !== undefined;
}
