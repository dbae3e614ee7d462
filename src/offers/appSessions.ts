import { Lib } from '../lib/Lib';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import type { AppSession } from '../lib/records/offerRecords';
import { Store } from '../lib/Store';
import { newestResponses } from '../lib/server/newestResponses';
import { Trigger } from '../lib/Trigger';
import { TimeHelper } from '../lib/time/TimeHelper';
import { withTimeout } from '../lib/time/withTimeout';

declare module '../lib/Trigger' {
  interface Events {
    'InstallUsage.app_session_set': undefined;
    'InstallUsage.app_session_deleted': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    'app/usage/session': AppSession;
  }
}

/** The longest time that the member waits for a session before the app opens. */
const timeout = 3000;

const beginCreation = newestResponses();
const beginCheck = newestResponses();

/** Sessions on the server, which tell the member's other phones which app is in use. */
export const appSessions = {
  /** The session that was started on this phone. */
  app_session: undefined as AppSession | undefined,
  /** The session in progress according to the server. */
  server_app_session: undefined as AppSession | undefined,

  /** The session in progress, from this phone or another one. */
  app_session_active(): AppSession | undefined {
    const { app_session, server_app_session } = Lib.InstallUsage;
    return [app_session, server_app_session].find(
      (session) => session && !TimeHelper.hasPassed(session.target_end_at),
    );
  },

  /** Whether the active session was started on this phone. */
  can_cancel_app_session(): boolean {
    const { device } = appSessions.app_session_active() ?? {};
    return Boolean(device) && device?.advertising_id === Lib.AdTracking.adId();
  },

  async create_app_session(app: InstalledApp): Promise<void> {
    const { Network } = Lib.Orbexa;
    const isNewest = beginCreation();
    const session = await Network.createAppSession(app.id ?? 0, Network.targetSessionDuration());
    if (!session || !isNewest()) return;
    Lib.InstallUsage.app_session = session;
    Store.set('app/usage/session', session);
    Trigger.fire('InstallUsage.app_session_set');
  },

  /**
   * Restores the session that was in progress when our app was closed, and asks the server for one from
   * another phone.
   */
  async check_for_app_session(): Promise<void> {
    const { InstallUsage, Orbexa } = Lib;
    const stored = Store.get('app/usage/session', {});
    InstallUsage.app_session = stored.id ? stored : undefined;
    const isNewest = beginCheck();
    const session = await Orbexa.Network.checkForAppSession();
    if (!session || !isNewest()) return;
    InstallUsage.server_app_session = session;
    if (session.id !== InstallUsage.app_session?.id && canEarn(session)) {
      appSessions.app_session_warning(session);
    }
  },

  /** Tells the member which app to use first. */
  app_session_warning({ installed_app, target_end_at }: AppSession) {
    if (!installed_app) return;
    const title = installed_app.offer?.display_title;
    const end = TimeHelper.calendar(target_end_at);
    Lib.Modals.alert(
      `Hey it looks like you've installed ${title}, please use this app until ${end}.`,
      'Use Today',
    );
  },

  /** Ends a session, by default the one in progress. */
  async delete_app_session(id = appSessions.app_session_active()?.id): Promise<void> {
    if (id && !(await Lib.Orbexa.Network.deleteAppSession(id))) return;
    forgetSessions((session) => session.id === id);
    Trigger.fire('InstallUsage.app_session_deleted');
  },

  /** Ends the session of an app that was used for long enough. Sessions of other apps continue. */
  complete_app_session(installedAppId?: number | null) {
    forgetSessions((session) => session.installed_app_id === installedAppId);
    Trigger.fire('InstallUsage.app_session_set');
  },
};

/** Starts a session. Returns false, and tells the member why, when another app has to be used first. */
export async function beginSession(app: InstalledApp): Promise<boolean> {
  const active = appSessions.app_session_active();
  if (active && active.installed_app_id !== app.id && canEarn(active)) {
    appSessions.app_session_warning(active);
    return false;
  }
  await withTimeout(appSessions.create_app_session(app), timeout);
  return true;
}

export function forgetSessions(isOver: (session: AppSession) => boolean = () => true) {
  // Ignores pending responses, which may still contain the session that has ended.
  beginCheck()();
  const { InstallUsage } = Lib;
  const { app_session, server_app_session } = InstallUsage;
  if (app_session && isOver(app_session)) {
    InstallUsage.app_session = undefined;
    Store.rm('app/usage/session');
  }
  if (server_app_session && isOver(server_app_session)) InstallUsage.server_app_session = undefined;
}

const canEarn = ({ installed_app }: AppSession) =>
  Boolean(installed_app) &&
  !installed_app?.completed_at &&
  Lib.Orbexa.Usage.canToday(installed_app?.offer);
