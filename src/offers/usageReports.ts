import type { InstalledApp } from '../lib/InstalledAppModel';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { TestMode } from '../lib/TestMode';
import { Trigger } from '../lib/Trigger';
import { correctTotal, type DayOfUse, forgetReports, isReported, reportDay } from './dayReports';
import { findUsage } from './findUsage';
import { showPaidDay } from './showPaidDay';

declare module '../lib/Trigger' {
  interface Events {
    'Orbexa.Install.usage.updating': undefined;
    /** The phone's totals were read and compared. */
    'Orbexa.Install.usage.updated': undefined;
  }
}

/** Seconds that the phone counted for each package name. */
const total_usage: Record<string, number> = {};
const totalOf = ({ bundle }: InstalledApp) => total_usage[bundle ?? ''];

/** How long the member's apps were used, and the days of use that they are paid for. */
export const usageReports = {
  total_usage: total_usage as Readonly<typeof total_usage>,

  /** Reads the phone's totals anew and reports what is new in them. */
  get_total_usage: limit(5000, 'first and latest', async () => {
    Trigger.fire('Orbexa.Install.usage.updating');
    if (!Lib.AppUsage.supported() || !(await Lib.AppUsage.havePermission())) {
      Lib.InstallUsage.report_missed();
      return;
    }
    await readTotals(Lib.Orbexa.Install.usable());
    usageReports.check_for_total_usage_changes();
    Trigger.fire('Orbexa.Install.usage.updated');
  }),

  check_for_total_usage_changes: limit(5000, 'first and latest', () => {
    const { used, found, wrong } = findUsage(Lib.Orbexa.Install.usable(), {
      onPhone: totalOf,
      earnsDay: Lib.Orbexa.Usage.earnsDay,
      goal: ({ bundle }) => Lib.Orbexa.Challenge.goal(bundle),
      isReported,
      target: Lib.Orbexa.Network.targetSessionDuration(),
    });
    for (const app of used) Lib.Orbexa.Install.opened(app, true);
    for (const { app, total } of wrong) correctTotal(app, total);
    for (const { app, total } of found) {
      const onAnswered: DayOfUse['onAnswered'] = (outcome) => {
        if (outcome === 'paid') usageReports.display_usage(app, total);
      };
      reportDay({ app, total, account: Lib.Member.current.id, onAnswered });
    }
  }),

  /** Reports a day of use. The app has counted `seconds` in all: the phone's own total goes before. */
  async track_usage(
    app: InstalledApp,
    seconds = 0,
    onAnswered?: DayOfUse['onAnswered'],
  ): Promise<void> {
    const account = Lib.Member.current.id;
    const isCounted = Lib.AppUsage.counts();
    if (isCounted) await readTotals([app]);
    // What the phone had counted before access was taken away is no total of today.
    const total = (isCounted && totalOf(app)) || seconds;
    reportDay({ app, total, account, onAnswered });
  },

  display_usage: showPaidDay,
  forgetReports,

  /** Seconds of use that the server does not know of; all of them when today is paid already. */
  usage_change(app: InstalledApp): number {
    const played = TestMode.testing && Lib.Persona.findInstall(app.id);
    const total = played ? (played.total_usage ?? 0) : totalOf(app);
    if (total === undefined) return 0;
    const isPaid = !Lib.Orbexa.Usage.canToday(app.offer);
    return isPaid ? total : Math.abs(total - (app.total_usage ?? 0));
  },
};

/** The totals of 90 days. */
async function readTotals(apps: readonly InstalledApp[]) {
  const offers = apps.flatMap(({ offer }) => offer ?? []);
  const usage = await Lib.AppUsage.getUsageStats(offers, 90, 30_000);
  for (const [name, time] of Object.entries(usage ?? {})) {
    total_usage[name] = Math.floor(time / 1000);
  }
}
