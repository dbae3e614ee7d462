import { Lib } from '../lib/Lib';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import { Store } from '../lib/Store';
import { nextCorrection } from '../lib/server/serverClock';
import { Trigger } from '../lib/Trigger';
import { forgetOldDays } from '../lib/time/forgetOldDays';
import { TimeHelper } from '../lib/time/TimeHelper';
import { appState } from '../platform/appState';
import { appSessions, beginSession, forgetSessions } from './appSessions';
import { hasReached } from './findUsage';
import { correctTotal } from './totalReports';

/** An installed app, as it was when the member opened it. */
interface RunningUse extends InstalledApp {
  started_at?: string;
}

declare module '../lib/Trigger' {
  interface Events {
    /** Our app has counted more use of an installed app. */
    'AppUsage.added': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    /** The installed app that the member is using while our app is in the background. */
    'app/usage': RunningUse;
    /** The seconds that an installed app was used on one day. */
    [day: `app/usage/${number}/${string}`]: number;
    /** The seconds that an installed app was used since its install. */
    [total: `app/usage/total/${number}`]: number;
  }
}

const today = () => TimeHelper.str_date().replaceAll('-', '');
const keyOf = ({ id }: InstalledApp) => `app/usage/${id ?? 0}/${today()}` as const;
forgetOldDays(/^app\/usage\/\d+\/(?<year>\d{4})(?<month>\d\d)(?<day>\d\d)$/);

/**
 * The use of installed apps as our app counts it: the time from opening one until the member returns to
 * our app.
 */
export const InstallUsage = {
  ...appSessions,

  /**
   * Starts a session and the clock. Returns false, and tells the member why, when another app has to be
   * used first.
   */
  async start_usage(app: InstalledApp): Promise<boolean> {
    if (!(await beginSession(app))) return false;
    InstallUsage.start_clock(app);
    return true;
  },

  /** Counts the time from now until the member returns to our app as use of the installed app. */
  start_clock(app: InstalledApp) {
    Store.set('app/usage', { ...app, started_at: TimeHelper.isoWithOffset() });
  },

  /** Stops the clock. Returns which app was used and for how long; undefined when none was. */
  get_usage(): { app: InstalledApp; seconds: number } | undefined {
    const { started_at, ...app } = Store.get('app/usage', {});
    if (!started_at) return undefined;
    InstallUsage.clear_usage();
    Trigger.fire('InstallUsage.app_session_set');
    // On iPhones the member opens the app by hand, maybe much later. Our app is in the background from then on.
    const leftAt = Math.max(Date.parse(started_at), Store.get('App.paused_at', 0));
    return { app, seconds: secondsSince(leftAt) };
  },
  clear_usage: () => Store.rm('app/usage'),

  /** All seconds that an app was used, by the server's count or by our own, whichever is higher. */
  get_total_usage: (app: InstalledApp): number =>
    Math.max(app.total_usage ?? 0, Store.get(totalKeyOf(app), 0)),

  /** The seconds that an app was used today. */
  get_daily_usage: (app: InstalledApp): number => Store.get(keyOf(app), 0),

  set_daily_usage(app: InstalledApp, seconds: number) {
    const more = Math.max(0, seconds - InstallUsage.get_daily_usage(app));
    Store.set(totalKeyOf(app), InstallUsage.get_total_usage(app) + more);
    Store.set(keyOf(app), seconds);
    reportIfComplete(app);
  },

  /** Adds use that has just ended. A day of use that began before today leaves today free for another one. */
  add_daily_usage(app: InstalledApp, seconds: number) {
    const isDay = seconds >= Lib.Orbexa.Network.targetSessionDuration();
    const beganEarlier = seconds > secondsSince(TimeHelper.midnight().getTime());
    if (isDay && beganEarlier) addEarlierDay(app, seconds);
    else InstallUsage.set_daily_usage(app, InstallUsage.get_daily_usage(app) + seconds);
    Trigger.fire('AppUsage.added');
  },

  /** Counts the time since the member went to the store as use, minus a minute for the install itself. */
  add_installing_usage(app: InstalledApp) {
    const seconds = Lib.AppInstall.secondsAway(app.offer_id) - 60;
    if (seconds > 0) InstallUsage.add_daily_usage(app, seconds);
  },

  reset_daily_usage() {
    Lib.Orbexa.Install.forgetReports();
    for (const app of Lib.Orbexa.Network.installedApps) InstallUsage.set_daily_usage(app, 0);
  },

  /** Reports use that our app has counted and the server doesn't know of. */
  report_missed: () => Lib.Orbexa.Install.usable().forEach(reportIfComplete),

  /** Deletes what belongs to the account that was signed in before. */
  forget() {
    forgetSessions();
    InstallUsage.clear_usage();
  },
};

const totalKeyOf = ({ id }: InstalledApp) => `app/usage/total/${id ?? 0}` as const;

function addEarlierDay(app: InstalledApp, seconds: number) {
  Store.set(totalKeyOf(app), InstallUsage.get_total_usage(app) + seconds);
  // If the phone counts use, it knows how much of this time the member has really used the app.
  if (!Lib.AppUsage.counts()) Lib.Orbexa.Install.track_usage(app);
}

/** Reports the use of an app once it is enough for a day of use, or completes a challenge. */
function reportIfComplete(app: InstalledApp) {
  const { Challenge, Install, Network } = Lib.Orbexa;
  const total = InstallUsage.get_total_usage(app);
  const isDone = hasReached({ app, total }, Challenge.goal(app.bundle));
  if (InstallUsage.get_daily_usage(app) >= Network.targetSessionDuration())
    Install.track_usage(app);
  // If the phone counts use, its total is the one that completes a challenge.
  else if (isDone && !Lib.AppUsage.counts()) correctTotal(app, total);
}

const secondsSince = (time: number) => Math.floor(TimeHelper.diff(new Date(), time) ?? 0);

/** Counts the time in the background as use of the app that was opened. */
async function countUse() {
  const use = InstallUsage.get_usage();
  if (!use) return;
  // Right after a start, the list of apps is still missing.
  const app = Lib.Orbexa.Install.find_in_cache(use.app.id) ?? use.app;
  if (use.seconds >= 0) return InstallUsage.add_daily_usage(app, use.seconds);
  // The phone's clock was set back in the meantime.
  const seconds = use.seconds + Math.floor((await nextCorrection()) / 1000);
  if (seconds > 0) InstallUsage.add_daily_usage(app, seconds);
}

/** Whether the member has left our app since the last return. True at the start, because it was closed before. */
let hasLeft = true;
Trigger.on('App.pause', 'InstallUsage.leave', () => {
  // While the member only looks at a notification, an iPhone is inactive, but not in the background.
  hasLeft ||= appState.current() !== 'inactive';
});

Trigger.on(['App.resume', 'Home.mounted'], 'InstalledUsage.get_usage', () => {
  if (hasLeft) countUse();
  hasLeft = false;
  InstallUsage.check_for_app_session();
});
