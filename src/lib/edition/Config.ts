import { platformName } from '../../platform/platformName';
import { configLoadSuccess, dispatch } from '../actions';
import { Lib } from '../Lib';
import { isRecord } from '../records/isRecord';
import { Store } from '../Store';
import { recordOf } from '../server/response';
import { cancelRetry, retryLater } from '../server/retryLater';
import { Trigger } from '../Trigger';
import { Util } from '../Util';

type Settings = Record<string, unknown>;

declare module '../Trigger' {
  interface Events {
    'Config.initialized': undefined;
    /** The server has sent settings in this run. */
    'Config.loaded': undefined;
  }
}

declare module '../Store' {
  interface StoredValues {
    config: Settings;
  }
}

/** How long the app waits for its first settings. They are still used when they come later. */
const timeout = 10_000;

const variants = platformName === 'android' ? ['android-', 'A_'] : ['ios-', 'I_'];

let local: Settings = {};
let resolveReady: (() => void) | undefined;
let ready = false;

/** The point values, feature switches and service settings that the server has for this edition. */
export const Config = {
  values: {} as Settings,

  /** Resolves as soon as there are settings of an earlier run, or a response of the server. */
  init(section: Settings = {}): Promise<void> {
    local = section;
    const whenReady = new Promise<void>((resolve) => {
      resolveReady = resolve;
    });
    const stored = Store.get('config', {});
    if (Object.keys(stored).length) {
      Config.cache(stored);
      becomeReady();
    }
    setTimeout(becomeReady, timeout);
    Config.load('runtime');
    return whenReady;
  },

  ready: () => ready,

  /** Returns the value at a dotted path, or the one that replaces it on this platform. */
  val<Value = unknown>(path: string): Value | undefined {
    const [first = '', name, ...rest] = path.split('.');
    const section = first === 'facebookads' && !Config.values.facebookads ? 'facebook' : first;
    if (name === undefined) return Config.values[section] as Value | undefined;
    const own = variants
      .map((variant) => Util.getPath(Config.values, [section, variant + name, ...rest]))
      .find(Boolean);
    return (own || Util.getPath(Config.values, [section, name, ...rest])) as Value | undefined;
  },

  isFeatureEnabled(name: string) {
    const entry = Util.getPath(Config.val('features'), [name]);
    return Boolean(isRecord(entry) ? entry.enabled : entry);
  },

  /** Merges the server's settings into the known ones. */
  async load(name: string): Promise<void> {
    cancelRetry('Config.load');
    const path = `/programs/:program_id/config/${name}.json`;
    const api_key = Lib.Build.get('CONFIG_API_KEY');
    const settings = recordOf(await Lib.Remote.get<Settings>(path, { api_key }));
    if (settings) {
      // A maintenance or a required update is over as soon as the server no longer announces it.
      Config.values = { ...Config.values, system_maintenance: null, mobile_app: null };
      Config.cache(settings);
      Trigger.fire('Config.loaded');
    }
    becomeReady();
    // No screen opens without features.
    if (!Config.val('features')) {
      const options = { pause: timeout, isForEverybody: true };
      retryLater('Config.load', () => Config.load(name), options);
    }
  },

  /** Merges and stores settings. In debug builds, those of the build itself override all others. */
  cache(settings: unknown) {
    if (!isRecord(settings)) return;
    const added = Lib.Build.isDebug() ? Util.deepUpdate(settings, local) : settings;
    Config.values = Util.deepUpdate(Config.values, withoutDamage(added));
    dispatch(configLoadSuccess(Config.values));
    Store.set('config', Config.values);
  },
};

/** Leaves out damaged sections if they are known already. With `features: null`, the next start would fail. */
const withoutDamage = (settings: Settings) =>
  Object.fromEntries(
    Object.entries(settings).filter(
      ([name, value]) => isRecord(value) || !isRecord(Config.values[name]),
    ),
  );

function becomeReady() {
  if (ready) return;
  ready = true;
  resolveReady?.();
  Trigger.fire('Config.initialized');
}
