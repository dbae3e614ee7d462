import { Lib } from '../../lib/Lib';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import { isRecord } from '../../lib/records/isRecord';
import { Store } from '../../lib/Store';

interface TimedUse {
  app: InstalledApp;
  /** The points to show at the end. */
  points: number;
  /** The required time, in seconds. */
  target: number;
  started_at?: number;
  session_id?: number;
}

declare module '../../lib/Store' {
  interface StoredValues {
    /** The use in progress. It continues after a restart of our app. */
    'AppLaunchTracker.trackedApp': TimedUse;
  }
}

let use: TimedUse | undefined;

/** Measures the use of an installed app, on a screen of its own. */
export const AppLaunchTracker = {
  isTracking: () => use !== undefined,

  /**
   * Continues the use that was in progress when our app was closed, or shows one that was started on
   * another phone.
   */
  async init() {
    const stored = Store.get('AppLaunchTracker.trackedApp', isRecord);
    if (stored) {
      use = stored;
      show(use);
      return;
    }
    const session = await Lib.Orbexa.Network.checkForAppSession();
    if (!session?.installed_app) return;
    const target = Lib.Orbexa.Network.targetSessionDuration();
    use = { app: session.installed_app, points: 0, target, session_id: session.id };
    show(use, true);
  },

  launchApp(app: InstalledApp, points: number) {
    use = { app, points, target: Lib.Orbexa.Network.targetSessionDuration() };
    show(use);
  },

  /** Starts the clock when the app is opened for the first time. */
  async startTimer() {
    if (!use || use.started_at) return;
    const started = use;
    started.started_at = Date.now();
    Store.set('AppLaunchTracker.trackedApp', started);
    const session = await Lib.Orbexa.Network.createAppSession(started.app.id ?? 0, started.target);
    if (use !== started) return;
    started.session_id ??= session?.id;
    Store.set('AppLaunchTracker.trackedApp', started);
  },

  /** The seconds that are left. Undefined if the phone doesn't tell how long the app was used. */
  async timeLeft(): Promise<number | undefined> {
    if (!use?.started_at) return use?.target;
    const { target } = use;
    const used = await secondsUsed(use.app, use.started_at);
    return used === undefined ? undefined : Math.max(Math.ceil(target - used), 0);
  },

  /** Reports the use and shows the points. */
  complete() {
    if (!use) return;
    const { app, points, target, session_id } = use;
    if (session_id) Lib.Orbexa.Network.updateAppSession(session_id, target);
    Lib.InstallUsage.add_daily_usage(app, target);
    AppLaunchTracker.reset();
    if (points) showPoints(app, points);
  },

  /** Ends the use before its time is over. */
  cancel() {
    if (use?.session_id) Lib.Orbexa.Network.deleteAppSession(use.session_id);
    AppLaunchTracker.reset();
  },

  reset() {
    use = undefined;
    Store.rm('AppLaunchTracker.trackedApp');
  },
};

const show = ({ app, target }: TimedUse, isElsewhere = false) =>
  Lib.Router.goto('app_launch_tracker_view', { installedApp: app, duration: target, isElsewhere });

async function secondsUsed(app: InstalledApp, startedAt: number) {
  if (!Lib.AppUsage.counts()) return (Date.now() - startedAt) / 1000;
  const usage = await Lib.AppUsage.getUsageStats(app.offer ?? [], 0);
  return usage && (usage[app.bundle ?? ''] ?? 0) / 1000;
}

function showPoints(app: InstalledApp, points: number) {
  const days = app.step_count ?? 0;
  const day = app.campaign_type === 'use_3_days' ? Math.min(days + 1, 3) : days;
  const title = `Use Day ${day} Complete!`;
  const subtitle = `We hope you like '${app.title}'.`;
  Lib.Modals.closeAll();
  setTimeout(() => {
    Lib.Modals.component(<Lib.PointsModal points={points} title={title} subtitle={subtitle} />);
  }, 1000);
}
