import { Theme } from '../account/Theme';
import type { DebugSettings } from '../lib/Debug';
import { Debug } from '../lib/Debug';
import type { BuildSection } from '../lib/edition/Build';
import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { onAccountSwitch } from '../lib/onAccountSwitch';
import type { MemberRecord } from '../lib/records/memberRecords';
import { Store } from '../lib/Store';
import { JSONHelper } from '../lib/server/JSONHelper';
import { Trigger } from '../lib/Trigger';
import { remountOnly, showOnly } from '../onboarding/setup/finishStep';
import { analytics } from '../platform/analytics';
import { ConfigManager } from '../platform/configManager';
import { DeviceManagerAndroid } from '../platform/deviceManager';
import { notifications } from '../platform/notifications';
import { markStartup } from '../platform/startupMarker';
import { startListening } from './provideServices';

declare module '../lib/handles' {
  interface Handles {
    app_state?: 'paused' | 'resumed';
  }
}

/** The settings of a build, from `editions/`. */
interface ConfigurationDocument {
  build?: BuildSection;
  debugging?: DebugSettings;
  config?: Record<string, unknown>;
}

declare module '../lib/Trigger' {
  interface Events {
    'App.init': undefined;
    'App.configured': undefined;
    'App.launch': undefined;
    'App.pause': undefined;
    'App.resume': undefined;
    'App.after_long_pause': undefined;
    'App.after_xlong_pause': undefined;
    'Connection.lost': undefined;
    'Connection.aquired': undefined;
    'Connection.downgraded': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    'App.paused_at': number;
  }
}

const longPause = 60_000;
const extraLongPause = 300_000;

/** These steps run once per process, even if the screens are mounted again. */
const done = { init: false, configured: false, launched: false, stopped: false };

/** Runs the steps of the app's lifecycle in a fixed order, and fires their events. */
export const Lifecycle = {
  /** Reads the configuration document. Returns whether the app may start, which is true only once. */
  async appInit(): Promise<boolean> {
    if (done.init) return false;
    done.init = true;
    startListening();
    Lib.Event.track('config_setup_start');
    if (!Trigger.fired['App.init']) Trigger.fire('App.init');
    DeviceManagerAndroid.repairDeviceUuid(() => Debug.log('__INIT__', 'Device ID changed'));
    const text = ConfigManager.load();
    if (!text) {
      Debug.error('__INIT__', 'Config load failed');
      Lib.Event.track('config_load_failed');
      return false;
    }
    try {
      await Lifecycle.initModules(JSON.parse(JSONHelper.clean_string(text)));
    } catch (error) {
      Debug.error('__INIT__', 'Config setup error:', error);
      Lib.Event.track('config_setup_error', { message: String(error) });
      return false;
    }
    return true;
  },

  async initModules({ build, debugging, config }: ConfigurationDocument): Promise<void> {
    Lib.Build.init(build);
    Debug.setDebug(Lib.Build.isDebug());
    Debug.setLogLevel(Lib.Build.get('LOG_LEVEL'));
    Debug.init(debugging);
    Lib.AppsFlyer.init();
    await Lib.Config.init(config);
    await Lib.AdTracking.refresh();
    Lifecycle.appConfigured();
  },

  appConfigured() {
    if (done.configured) return;
    done.configured = true;
    Lib.Event.track('config_setup_end');
    Trigger.fire('App.configured');
    Lib.Event.track('app_start');
    Lib.Event.track(`start_${Lib.Build.version().replaceAll('.', '_')}`);
    markStartup('app_configured');
  },

  /** Restores the stored member or signs the device in. Resolves when there is a member. */
  async appBootstrap(): Promise<void> {
    if (Lib.Member.init()) return;
    // If this sign-in fails, the maintenance screen signs in later.
    const known = new Promise<void>((resolve) => {
      Trigger.next('Member.set', 'Lifecycle.appBootstrap', () => resolve());
    });
    Lib.Member.deviceSignin(Lib.Member.deviceId());
    await known;
  },

  appLaunch() {
    if (done.launched) return;
    done.launched = true;
    notifications.cancelAll();
    if (Lifecycle.performMemberChecks()) Trigger.fire('App.launch');
  },

  appPaused() {
    Lib.Event.track('app_pause');
    // iPhones report a pause twice, and may suspend the app before the second report.
    if (handles.app_state !== 'paused') Store.set('App.paused_at', Date.now());
    handles.app_state = 'paused';
    Trigger.fire('App.pause');
  },
  appResumed() {
    handles.app_state = 'resumed';
    resume();
  },

  appWillStop() {
    if (done.stopped) return;
    done.stopped = true;
    Debug.log('lifecycle', 'appStop');
  },

  onMemberRefreshed(member: MemberRecord) {
    Trigger.fire('Member.set', member);
    Lifecycle.performMemberChecks();
    unblock();
  },

  onMemberChanged(member: MemberRecord) {
    Trigger.fire('Member.changed', member);
    Lifecycle.performMemberChecks();
  },

  onSignIn(member: MemberRecord, goToOnboarding = false) {
    Trigger.fire('Member.signin', member);
    Lib.Event.track('login_completed');
    if (goToOnboarding) Lib.Router.gotoOnboardRoute();
  },

  /** Called when the App Store offers this version: the reviewers' home is replaced by the member's. */
  onReleased() {
    if (!Lib.Member.ready()) return;
    Lib.Member.setHomeRoute(Lib.Member.current);
    // A member on another screen gets the new home when they return.
    if (Lib.Router.getNavStack().length === 1) remountOnly(Lib.RouteSelector.next());
  },

  /** Starts the setup of the new member. If the sign-in has failed, the maintenance screen shows instead. */
  onSignOut() {
    Trigger.fire('Member.signout');
    Lib.Router.goto('home');
    remountOnly(Lib.RouteSelector.next());
  },

  /** Shows disabled members a blocking screen. Returns whether the member may continue. */
  performMemberChecks() {
    if (!Lib.Router.ready() || !Lib.Member.disabled() || Lib.Member.isDeveloper()) return true;
    if (Lib.Router.getCurrentRoute() !== 'memberDisabled') Lib.Router.hardReset('memberDisabled');
    return false;
  },

  lostConnection: () => Trigger.fire('Connection.lost'),
  aquiredConnection: (_level: string) => Trigger.fire('Connection.aquired'),
  downgradedConnection() {
    Trigger.fire('Connection.downgraded');
    Lib.Network.showSlowConnectionAlert();
  },
};

/** Closes the blocking screen when support has enabled the member, or the edition has opened again. */
function unblock() {
  const { Member, RouteSelector, Router } = Lib;
  // The setup opens this screen above its last step.
  const screen = handles.rootNavigation?.getState()?.routes.at(-1);
  if (screen?.name === 'MemberDisabled') {
    const next = RouteSelector.next();
    if (next !== 'MemberDisabled') showOnly(next);
  }
  const [stop] = handles.navigation?.getState()?.routes ?? [];
  const isOver =
    (stop?.name === 'memberDisabled' && !Member.disabled()) ||
    (stop?.name === 'program_disabled' && !Member.program_disabled());
  if (isOver) Router.gotoOnboardRoute();
}

// The theme depends on the member's feed.
onAccountSwitch('Lifecycle.setTheme', () => {
  Lib.Mentorix.feedAssignment = null;
  Theme.set();
});

const resume = limit(2000, 'first and latest', () => {
  // After quick changes, the app may be in the background again.
  if (handles.app_state === 'paused') return;
  Lib.AdTracking.refresh();
  Lifecycle.performMemberChecks();
  Lib.Event.track('app_resume');
  Trigger.fire('App.resume');
  notifications.cancelAll();
  analytics.logAppOpen();
  const away = Date.now() - Store.get('App.paused_at', 0);
  if (away > longPause) Trigger.fire('App.after_long_pause');
  if (away > extraLongPause) Trigger.fire('App.after_xlong_pause');
});
