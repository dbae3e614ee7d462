import { forgetOldDays } from '../lib/forgetOldDays';
import type { InstalledApp } from '../lib/InstalledAppModel';
import { Lib } from '../lib/Lib';
import { Store } from '../lib/Store';
import { Throttle } from '../lib/Throttle';
import { TimeHelper } from '../lib/TimeHelper';
import { Trigger } from '../lib/Trigger';
import { appSessions, beginSession, forgetSessions } from './appSessions';
import { hasReached } from './findUsage';

interface RunningUse {
  id?: number | null;
  started_at?: string;
}

type DayKey = `app/usage/${number}/${string}`;

declare module '../lib/Trigger' {
  interface Events {
    /** The app has counted more use of an installed app. */
    'AppUsage.added': undefined;
    /** A day of use that the app has counted was paid. */
    'AppUsage.completed': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    /** The app that the member has left ours for. */
    'app/usage': RunningUse;
    /** Seconds of use by installed app and day. */
    [day: DayKey]: number;
    /** Those of an installed app that the server does not know of. */
    [use: `app/usage/unreported/${number}`]: number;
    /** The days of use that no server has decided about yet, the oldest first. */
    'app/usage/owed': readonly DayKey[];
  }
}

const today = () => TimeHelper.str_date().replaceAll('-', '');
const keyOf = ({ id }: InstalledApp) => `app/usage/${id ?? 0}/${today()}` as const;
forgetOldDays(/^app\/usage\/\d+\/(?<year>\d{4})(?<month>\d\d)(?<day>\d\d)$/);

/** Use that the app counts by itself: the time between the start of an installed app and the return to ours. */
export const InstallUsage = {
  ...appSessions,

  /** Answers false, and says why, when another app is to be used first. */
  async start_usage(app: InstalledApp): Promise<boolean> {
    if (!(await beginSession(app))) return false;
    Store.set('app/usage', { id: app.id, started_at: TimeHelper.isoWithOffset() });
    return true;
  },

  /** Ends the running use. */
  get_usage(): { id?: number | null; seconds: number } | undefined {
    const { id, started_at } = Store.get('app/usage', {});
    if (!started_at) return undefined;
    InstallUsage.clear_usage();
    Trigger.fire('InstallUsage.app_session_set');
    return { id, seconds: secondsSince(started_at) };
  },
  clear_usage: () => Store.rm('app/usage'),

  /** All seconds of use that are known. */
  get_total_usage: (app: InstalledApp): number => (app.total_usage ?? 0) + unreported(app),

  /** Today's seconds. */
  get_daily_usage: (app: InstalledApp): number => Store.get(keyOf(app), 0),

  set_daily_usage(app: InstalledApp, seconds: number) {
    note(app, seconds);
    const goal = Lib.Orbexa.Challenge.goal(app.bundle);
    const use = { app, total: InstallUsage.get_total_usage(app) };
    if (isDay(seconds) || hasReached(use, goal)) InstallUsage.daily_usage_complete(app);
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

  /** Reports all that was counted. A day of it is shown once the server has agreed. */
  daily_usage_complete(app: InstalledApp) {
    const seconds = unreported(app);
    const total = InstallUsage.get_total_usage(app);
    Lib.Orbexa.Install.track_usage(app, total, (outcome) => {
      if (outcome !== 'refused') Store.set(unreportedKey(app), unreported(app) - seconds);
      if (outcome === 'noted') return;
      // A day pays the same, whichever it was.
      const [oldest] = owedDays(app);
      Store.set(
        'app/usage/owed',
        allOwed().filter((day) => day !== oldest),
      );
      if (outcome === 'refused') return;
      Trigger.fire('AppUsage.completed');
      if (!app.completed_at) Lib.Orbexa.Install.display_usage(app, total);
    });
  },

  /** Reports the days of use that got no answer, also those before today: one a day for each app. */
  report_missed() {
    for (const app of Lib.Orbexa.Install.usable()) {
      const [oldest] = owedDays(app);
      if (oldest && Lib.Orbexa.Usage.canToday(app.offer)) {
        InstallUsage.daily_usage_complete(app);
      }
    }
  },

  /** Forgets the sessions and the use of the former account. */
  forget() {
    forgetSessions();
    Store.rm('app/usage/owed');
  },
};

const unreportedKey = ({ id }: InstalledApp) => `app/usage/unreported/${id ?? 0}` as const;
const unreported = (app: InstalledApp) => Store.get(unreportedKey(app), 0);

const allOwed = () => Store.get('app/usage/owed', []);
const owedDays = ({ id }: InstalledApp) =>
  allOwed().filter((day) => day.startsWith(`app/usage/${id}/`));

/** Keeps today's seconds. A whole day of them is owed from then on, once. */
function note(app: InstalledApp, seconds: number) {
  const day = keyOf(app);
  const more = Math.max(0, seconds - Store.get(day, 0));
  Store.set(unreportedKey(app), unreported(app) + more);
  Store.set(day, seconds);
  if (!isDay(seconds)) return;
  Throttle.daily(`app/usage/complete/${app.id}`, () =>
    Store.set('app/usage/owed', [...allOwed(), day]),
  );
}

const isDay = (seconds: number) => seconds >= Lib.Orbexa.Network.targetSessionDuration();

const secondsSince = (time: string) => Math.floor(TimeHelper.diff(new Date(), time) ?? 0);

/** Back in our app: the time away was use of the app that was started. */
function countUse() {
  const use = InstallUsage.get_usage();
  if (!use) return;
  note(use, InstallUsage.get_daily_usage(use) + use.seconds);
  // At a start the apps are still to come.
  Trigger.once('OrbexaNetwork.getInstalledApps.complete', 'InstallUsage.countUse', () => {
    const app = Lib.Orbexa.Install.find_in_cache(use.id);
    // Without an answer they come later, and then a full day is reported.
    if (app) InstallUsage.add_daily_usage(app, 0);
  });
}

Trigger.on(['App.resume', 'Home.mounted'], 'InstalledUsage.get_usage', () => {
  countUse();
  InstallUsage.check_for_app_session();
});
