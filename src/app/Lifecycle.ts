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
import { drawAnew, showOnly } from '../onboarding/setup/finishStep';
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

/** What a build is told about itself. */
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

/** These happen once in the life of the process, however often the screens are drawn anew. */
const done = { init: false, configured: false, launched: false, stopped: false };

/** Turns what happens to the app into a fixed order of steps and events. */
export const Lifecycle = {
  /** Reads the configuration document. Answers whether the app may start: once, with its settings. */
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

  /** Restores the stored member or signs the device in; ends when there is a member. */
  async appBootstrap(): Promise<void> {
    if (Lib.Member.init()) return;
    // Should this one fail, the page that tells of the outage signs in later.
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
    // An iPhone tells of it twice, and may sleep before the app hears of the second time.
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
    letGoOn();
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

  /** The App Store offers this version after all: the app for its reviewers gives way to the member's. */
  onReleased() {
    if (!Lib.Member.ready()) return;
    Lib.Member.setHomeRoute(Lib.Member.current);
    // Who is doing something comes to the other home when it is done.
    if (Lib.Router.getNavStack().length === 1) drawAnew(Lib.RouteSelector.next());
  },

  /** The new member begins with the setup. If there is none, the page that tries again shows. */
  onSignOut() {
    Trigger.fire('Member.signout');
    Lib.Router.goto('home');
    drawAnew(Lib.RouteSelector.next());
  },

  /** Stops a disabled member wherever in the app they are; answers whether they may go on. */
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

/** Support may enable a member again, or the edition may open again, while the app runs. */
function letGoOn() {
  const { Member, RouteSelector, Router } = Lib;
  const [screen] = handles.rootNavigation?.getState()?.routes ?? [];
  if (screen?.name === 'MemberDisabled') showOnly(RouteSelector.next());
  const [stop] = handles.navigation?.getState()?.routes ?? [];
  const isOver =
    (stop?.name === 'memberDisabled' && !Member.disabled()) ||
    (stop?.name === 'program_disabled' && !Member.program_disabled());
  if (isOver) Router.gotoOnboardRoute();
}

// The look goes by the member's feed.
onAccountSwitch('Lifecycle.setTheme', () => {
  Lib.Mentorix.feedAssignment = null;
  Theme.set();
});

const resume = limit(2000, 'first and latest', () => {
  // After quick changes the app may be away by now.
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
