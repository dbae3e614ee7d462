import type { InstalledApp } from '../lib/InstalledAppModel';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { TestMode } from '../lib/TestMode';
import { Trigger } from '../lib/Trigger';
import {
  canOweDay,
  correctTotal,
  forgetReports,
  isOnItsWay,
  isReported,
  reportUse,
} from './dayReports';
import { findUsage } from './findUsage';
import { phoneTotalOf, phoneTotals, readPhoneTotals } from './phoneTotals';
import { showPaidDay } from './showPaidDay';

declare module '../lib/Trigger' {
  interface Events {
    'Orbexa.Install.usage.updating': undefined;
    /** The phone's totals were read and compared. */
    'Orbexa.Install.usage.updated': undefined;
  }
}

/** How long the member's apps were used, and the days of use that they are paid for. */
export const usageReports = {
  total_usage: phoneTotals as Readonly<typeof phoneTotals>,

  /** Reads the phone's totals anew and reports what is new in them. */
  get_total_usage: limit(5000, 'first and latest', async () => {
    Trigger.fire('Orbexa.Install.usage.updating');
    if (!Lib.AppUsage.supported() || !(await Lib.AppUsage.havePermission())) {
      Lib.InstallUsage.report_missed();
      return;
    }
    await readPhoneTotals(Lib.Orbexa.Install.usable());
    usageReports.check_for_total_usage_changes();
    Trigger.fire('Orbexa.Install.usage.updated');
  }),

  check_for_total_usage_changes: limit(5000, 'first and latest', () => {
    const { used, found, outdated } = findUsage(Lib.Orbexa.Install.usable(), {
      onPhone: phoneTotalOf,
      canOweDay,
      goal: ({ bundle }) => Lib.Orbexa.Challenge.goal(bundle),
      isReported,
      target: Lib.Orbexa.Network.targetSessionDuration(),
    });
    for (const app of used) Lib.Orbexa.Install.opened(app, true);
    for (const { app, total } of outdated) correctTotal(app, total);
    for (const { app } of found) if (!isOnItsWay(app)) reportUse(app);
  }),

  track_usage: reportUse,
  display_usage: showPaidDay,
  forgetReports,

  /** Seconds of use that the server does not know of; all of them when today is paid already. */
  usage_change(app: InstalledApp): number {
    const played = TestMode.testing && Lib.Persona.findInstall(app.id);
    const total = played ? (played.total_usage ?? 0) : phoneTotalOf(app);
    if (total === undefined) return 0;
    const isPaid = !Lib.Orbexa.Usage.canToday(app.offer);
    return isPaid ? total : Math.abs(total - (app.total_usage ?? 0));
  },
};
