import { Lib } from '../lib/Lib';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import { Store } from '../lib/Store';
import { nextCorrection } from '../lib/server/serverClock';
import { Trigger } from '../lib/Trigger';
import { forgetOldDays } from '../lib/time/forgetOldDays';
import { TimeHelper } from '../lib/time/TimeHelper';
import { appSessions, beginSession, forgetSessions } from './appSessions';
import { hasReached } from './findUsage';
import { correctTotal } from './totalReports';

interface RunningUse {
  id?: number | null;
  started_at?: string;
  /** All seconds of use by then. */
  total_usage?: number;
}

declare module '../lib/Trigger' {
  interface Events {
    /** The app has counted more use of an installed app. */
    'AppUsage.added': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    /** The app that the member has left ours for. */
    'app/usage': RunningUse;
    /** Seconds of use by installed app and day. */
    [day: `app/usage/${number}/${string}`]: number;
    /** All of them since the install. They never fall. */
    [total: `app/usage/total/${number}`]: number;
  }
}

const today = () => TimeHelper.str_date().replaceAll('-', '');
const keyOf = ({ id }: InstalledApp) => `app/usage/${id ?? 0}/${today()}` as const;
forgetOldDays(/^app\/usage\/\d+\/(?<year>\d{4})(?<month>\d\d)(?<day>\d\d)$/);

/** Use that the app counts by itself: the time between the start of an installed app and the return to ours. */
export const InstallUsage = {
  ...appSessions,

  /** Starts a session and the clock. Returns false, and tells the member why, when another app has to be used first. */
  async start_usage(app: InstalledApp): Promise<boolean> {
    if (!(await beginSession(app))) return false;
    InstallUsage.start_clock(app);
    return true;
  },

  /** Counts the time from now until the member returns to our app as use of the installed app. */
  start_clock(app: InstalledApp) {
    const total_usage = InstallUsage.get_total_usage(app);
    Store.set('app/usage', { id: app.id, started_at: TimeHelper.isoWithOffset(), total_usage });
  },

  /** Ends the running use. */
  get_usage(): { app: InstalledApp; seconds: number } | undefined {
    const { started_at, ...app } = Store.get('app/usage', {});
    if (!started_at) return undefined;
    InstallUsage.clear_usage();
    Trigger.fire('InstallUsage.app_session_set');
    // On an iPhone, where the member opens the app, they may leave ours much later.
    const leftAt = Math.max(Date.parse(started_at), Store.get('App.paused_at', 0));
    return { app, seconds: secondsSince(leftAt) };
  },
  clear_usage: () => Store.rm('app/usage'),

  /** All seconds of use that are known. */
  get_total_usage: (app: InstalledApp): number =>
    Math.max(app.total_usage ?? 0, Store.get(totalKeyOf(app), 0)),

  /** Today's seconds. */
  get_daily_usage: (app: InstalledApp): number => Store.get(keyOf(app), 0),

  set_daily_usage(app: InstalledApp, seconds: number) {
    const more = Math.max(0, seconds - InstallUsage.get_daily_usage(app));
    Store.set(totalKeyOf(app), InstallUsage.get_total_usage(app) + more);
    Store.set(keyOf(app), seconds);
    report(app);
  },

  add_daily_usage(app: InstalledApp, seconds: number) {
    InstallUsage.set_daily_usage(app, InstallUsage.get_daily_usage(app) + seconds);
    Trigger.fire('AppUsage.added');
  },

  /** Counts the time away since the way to the store, less a minute for the install itself. */
  add_installing_usage(app: InstalledApp) {
    const seconds = Lib.AppInstall.secondsAway(app.offer_id) - 60;
    if (seconds > 0) InstallUsage.add_daily_usage(app, seconds);
  },

  reset_daily_usage() {
    Lib.Orbexa.Install.forgetReports();
    for (const app of Lib.Orbexa.Network.installedApps) InstallUsage.set_daily_usage(app, 0);
  },

  /** Reports what the app has counted and the server does not know. */
  report_missed: () => Lib.Orbexa.Install.usable().forEach(report),

  /** Forgets what the former account was using. */
  forget() {
    forgetSessions();
    InstallUsage.clear_usage();
  },
};

const totalKeyOf = ({ id }: InstalledApp) => `app/usage/total/${id ?? 0}` as const;

/** A day of use is told, and the total that a challenge waits for. */
function report(app: InstalledApp) {
  const { Challenge, Install, Network } = Lib.Orbexa;
  const total = InstallUsage.get_total_usage(app);
  const isDone = hasReached({ app, total }, Challenge.goal(app.bundle));
  if (InstallUsage.get_daily_usage(app) >= Network.targetSessionDuration())
    Install.track_usage(app);
  // Where the phone counts, its own total decides.
  else if (isDone && !Lib.AppUsage.counts()) correctTotal(app, total);
}

const secondsSince = (time: number) => Math.floor(TimeHelper.diff(new Date(), time) ?? 0);

/** Back in our app: the time away was use of the app that was started. */
async function countUse() {
  const use = InstallUsage.get_usage();
  if (!use) return;
  // At a start the apps are still to come.
  const app = Lib.Orbexa.Install.find_in_cache(use.app.id) ?? use.app;
  const counted = Math.max(0, use.seconds);
  InstallUsage.add_daily_usage(app, counted);
  // The phone's clock may have been set back meanwhile.
  const missing = use.seconds + Math.floor((await nextCorrection()) / 1000) - counted;
  if (missing > 10) InstallUsage.add_daily_usage(app, missing);
}

Trigger.on(['App.resume', 'Home.mounted'], 'InstalledUsage.get_usage', () => {
  countUse();
  InstallUsage.check_for_app_session();
});
