import type { InstalledApp } from '../lib/InstalledAppModel';
import { inTime } from '../lib/inTime';
import { Lib } from '../lib/Lib';
import { newestAnswers } from '../lib/newestAnswers';
import type { AppSession } from '../lib/offerRecords';
import { Store } from '../lib/Store';
import { Throttle } from '../lib/Throttle';
import { TimeHelper } from '../lib/TimeHelper';
import { Trigger } from '../lib/Trigger';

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
    'InstallUsage.app_session_set': undefined;
    'InstallUsage.app_session_deleted': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    /** The app that the member has left ours for. */
    'app/usage': RunningUse;
    'app/usage/session': AppSession;
    /** Seconds of use by installed app and day. */
    [day: DayKey]: number;
    /** Those of an installed app that the server does not know of. */
    [use: `app/usage/unreported/${number}`]: number;
    /** The days of use that no server has decided about yet, the oldest first. */
    'app/usage/owed': readonly DayKey[];
  }
}

/** The member does not wait longer for a session before the app opens. */
const patience = 3000;

const beginCreation = newestAnswers();
const beginCheck = newestAnswers();

const today = () => TimeHelper.str_date().replaceAll('-', '');
const keyOf = ({ id }: InstalledApp) => `app/usage/${id ?? 0}/${today()}` as const;

/**
 * Use that the app counts by itself: the time between the start of an installed app and the return to
 * ours. Meanwhile a session tells the member's other phones which app is in use.
 */
export const InstallUsage = {
  /** The session that this phone has started. */
  app_session: undefined as AppSession | undefined,
  /** The one that the server knows of. */
  server_app_session: undefined as AppSession | undefined,

  /** Answers false, and says why, when another app is to be used first. */
  async start_usage(app: InstalledApp): Promise<boolean> {
    const active = InstallUsage.app_session_active();
    if (active && active.installed_app_id !== app.id && canEarn(active)) {
      InstallUsage.app_session_warning(active);
      return false;
    }
    await inTime(InstallUsage.create_app_session(app), patience);
    Store.set('app/usage', { id: app.id, started_at: TimeHelper.isoWithOffset() });
    return true;
  },

  async create_app_session(app: InstalledApp): Promise<void> {
    const { Network } = Lib.Orbexa;
    const isNews = beginCreation();
    const duration = Network.targetSessionDuration();
    const session = await Network.createAppSession(app.id ?? 0, duration);
    if (!session || !isNews()) return;
    InstallUsage.app_session = session;
    Store.set('app/usage/session', session);
    Trigger.fire('InstallUsage.app_session_set');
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
    if (isDay(seconds)) InstallUsage.daily_usage_complete(app);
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

  /** The session that is not over yet. */
  app_session_active: (): AppSession | undefined =>
    [InstallUsage.app_session, InstallUsage.server_app_session].find(
      (session) => session && !TimeHelper.hasPassed(session.target_end_at),
    ),

  /** Tells which app is to be used at the moment. */
  app_session_warning({ installed_app, target_end_at }: AppSession) {
    if (!installed_app) return;
    const title = installed_app.offer?.display_title;
    const end = TimeHelper.calendar(target_end_at);
    Lib.Modals.alert(
      `Hey it looks like you've installed ${title}, please use this app until ${end}.`,
      'Use Today',
    );
  },

  /** Whether the active session was started on this phone. */
  can_cancel_app_session(): boolean {
    const { device } = InstallUsage.app_session_active() ?? {};
    return Boolean(device) && device?.advertising_id === Lib.AdTracking.adId();
  },

  /** Restores the session of the last run and asks for one from another phone. */
  async check_for_app_session(): Promise<void> {
    const stored = Store.get('app/usage/session', {});
    InstallUsage.app_session = stored.id ? stored : undefined;
    const isNews = beginCheck();
    const session = await Lib.Orbexa.Network.checkForAppSession();
    if (!session || !isNews()) return;
    InstallUsage.server_app_session = session;
    if (session.id !== InstallUsage.app_session?.id && canEarn(session)) {
      InstallUsage.app_session_warning(session);
    }
  },

  /** Ends one session, by default the active one. */
  async delete_app_session(id = InstallUsage.app_session_active()?.id): Promise<void> {
    if (id && !(await Lib.Orbexa.Network.deleteAppSession(id))) return;
    forgetSessions((session) => session.id === id);
    Trigger.fire('InstallUsage.app_session_deleted');
  },

  /** An app was used for a day. The session of another app goes on. */
  complete_app_session(installedAppId?: number | null) {
    forgetSessions((session) => session.installed_app_id === installedAppId);
    Trigger.fire('InstallUsage.app_session_set');
  },

  /** Forgets the sessions and the use of the former account. */
  forget() {
    forgetSessions(() => true);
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

const canEarn = ({ installed_app }: AppSession) =>
  Boolean(installed_app) &&
  !installed_app?.completed_at &&
  Lib.Orbexa.Usage.canToday(installed_app?.offer);

function forgetSessions(isOver: (session: AppSession) => boolean) {
  // An answer that is still under way may hold what is over now.
  beginCheck()();
  const { app_session, server_app_session } = InstallUsage;
  if (app_session && isOver(app_session)) {
    InstallUsage.app_session = undefined;
    Store.rm('app/usage/session');
  }
  if (server_app_session && isOver(server_app_session)) InstallUsage.server_app_session = undefined;
}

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
