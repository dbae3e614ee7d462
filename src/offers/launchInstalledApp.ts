import { TestMode } from '../lib/edition/TestMode';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import { Trigger } from '../lib/Trigger';
import { canCountToday } from './pendingDays';

/** Opens an installed app. Starts a session if its use can be paid as a day of use. */
export const launchInstalledApp = limit(1000, 'first until quiet', (app: InstalledApp) => {
  const { Challenge, Install, Network, Usage } = Lib.Orbexa;
  Trigger.fire('Offer.launched');
  Install.opened(app);
  const earnsDay = app.ongoing_usage_unlocked && Usage.paysDays(app) && canCountToday(app);
  if (TestMode.testing) Lib.InstallUsage.add_daily_usage(app, 300);
  else if (earnsDay || Challenge.getExtendedUsage(app.bundle)) Usage.use(app.offer, app);
  else {
    // Today may be paid already, but the member may play past midnight.
    if (!app.completed_at) Lib.InstallUsage.start_clock(app);
    Network.openOfferApp(app.offer);
  }
});
