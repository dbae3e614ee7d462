import type { BuildSection } from '../lib/Build';
import type { DebugSettings } from '../lib/Debug';
import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import type { MemberRecord } from '../lib/records';
import { showOnly } from '../onboarding/setup/finishStep';
import { analytics } from '../platform/analytics';
import { DeviceManagerAndroid } from '../platform/deviceManager';
import { notifications } from '../platform/notifications';
import { markStartup } from '../platform/startupMarker';
import { startListeningServices } from './listeningServices';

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
    'Activity.pause': undefined;
    'Activity.resume': undefined;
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
  /** Reads the configuration document; calls back when the app knows its settings. */
  appInit(callback: () => void) {
    if (done.init) return;
    done.init = true;
    startListeningServices();
    Lib.Event.track('config_setup_start');
    if (!Lib.Trigger.fired['App.init']) Lib.Trigger.fire('App.init');
    DeviceManagerAndroid.repairDeviceUuid(() => Lib.Debug.log('__INIT__', 'Device ID changed'));
    Lib.ConfigManager.load(
      (text) => {
        try {
          Lifecycle.initModules(JSON.parse(Lib.JSONHelper.clean_string(text)), callback);
        } catch (error) {
          Lib.Debug.error('__INIT__', 'Config setup error:', error);
          Lib.Event.track('config_setup_error', { message: String(error) });
        }
      },
      () => {
        Lib.Debug.error('__INIT__', 'Config load failed');
        Lib.Event.track('config_load_failed');
      },
    );
  },

  initModules({ build, debugging, config }: ConfigurationDocument, callback?: () => void) {
    Lib.Build.init(build);
    Lib.Debug.setDebug(Lib.Build.isDebug());
    Lib.Debug.setLogLevel(Lib.Build.get('LOG_LEVEL'));
    Lib.Debug.init(debugging);
    Lib.AppsFlyer.init();
    Lib.Config.init(config, () => {
      // A phone may have no advertising id to give: the app starts without one too.
      const goOn = once(() => {
        Lifecycle.appConfigured();
        callback?.();
      });
      Lib.Trigger.next('AdTracking.failed', 'Lifecycle.initModules', goOn);
      Lib.AdTracking.refresh(goOn);
    });
  },

  appConfigured() {
    if (done.configured) return;
    done.configured = true;
    Lib.Event.track('config_setup_end');
    Lib.Trigger.fire('App.configured');
    Lib.Event.track('app_start');
    Lib.Event.track(`start_${Lib.Build.version().replaceAll('.', '_')}`);
    markStartup('app_configured');
  },

  /** Restores the stored member or signs the device in; calls back when there is a member. */
  appBootstrap(callback: () => void) {
    Lib.Member.init((stored) => {
      if (stored) return callback();
      // Should this one fail, the page that tells of the outage signs in later.
      Lib.Trigger.next('Member.signin', 'Lifecycle.appBootstrap', callback);
      Lib.Member.deviceSignin(Lib.Member.deviceId());
    });
  },

  appLaunch() {
    if (done.launched) return;
    done.launched = true;
    notifications.cancelAll();
    if (Lifecycle.performMemberChecks()) Lib.Trigger.fire('App.launch');
  },

  appPaused() {
    notePause();
    Lib.Trigger.fire('App.pause');
  },
  activityPaused() {
    notePause();
    Lib.Trigger.fire('Activity.pause');
  },
  activityResumed() {
    Lifecycle.appResumed();
    handles.app_state = 'resumed';
    Lib.Trigger.fire('Activity.resume');
  },

  appResumed: limit(2000, 'first and latest', () => {
    Lib.AdTracking.refresh();
    Lifecycle.performMemberChecks();
    Lib.Event.track('app_resume');
    Lib.Trigger.fire('App.resume');
    handles.app_state = 'resumed';
    notifications.cancelAll();
    analytics.logAppOpen();
    const away = Date.now() - (Lib.Store.get('App.paused_at') ?? 0);
    if (away > longPause) Lib.Trigger.fire('App.after_long_pause');
    if (away > extraLongPause) Lib.Trigger.fire('App.after_xlong_pause');
  }),

  appWillStop() {
    if (done.stopped) return;
    done.stopped = true;
    Lib.Debug.log('lifecycle', 'appStop');
  },

  onMemberRefreshed(member: MemberRecord) {
    Lib.Trigger.fire('Member.set', member);
    Lifecycle.performMemberChecks();
    // The app may have started with the record of a member who was disabled until then.
    const [screen] = handles.rootNavigation?.getState()?.routes ?? [];
    if (screen?.name === 'MemberDisabled') showOnly(Lib.RouteSelector.next());
  },

  onMemberChanged(member: MemberRecord) {
    Lib.Trigger.fire('Member.changed', member);
    Lifecycle.performMemberChecks();
  },

  onSignIn(member: MemberRecord, goToOnboarding = false) {
    Lib.Trigger.fire('Member.signin', member);
    Lib.Event.track('login_completed');
    if (goToOnboarding) Lib.Router.gotoOnboardRoute();
  },

  /** The new member begins with the setup. If there is none, the page that tries again shows. */
  onSignOut() {
    Lib.Trigger.fire('Member.signout');
    // The look goes by the member's feed.
    Lib.Theme.set();
    Lib.Router.goto('home');
    showOnly(Lib.RouteSelector.next());
  },

  /** Stops a disabled member wherever in the app they are; answers whether they may go on. */
  performMemberChecks() {
    if (!Lib.Router.ready() || !Lib.Member.disabled() || Lib.Member.isDeveloper()) return true;
    if (Lib.Router.getCurrentRoute() !== 'memberDisabled') Lib.Router.hardReset('memberDisabled');
    return false;
  },

  lostConnection: () => Lib.Trigger.fire('Connection.lost'),
  aquiredConnection: (_level: string) => Lib.Trigger.fire('Connection.aquired'),
  downgradedConnection() {
    Lib.Trigger.fire('Connection.downgraded');
    Lib.Network.showSlowConnectionAlert();
  },
};

function notePause() {
  Lib.Event.track('app_pause');
  handles.app_state = 'paused';
  Lib.Store.set('App.paused_at', Date.now());
}

function once(action: () => void) {
  let ran = false;
  return () => {
    if (ran) return;
    ran = true;
    action();
  };
}
