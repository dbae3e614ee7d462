import { platformName } from '../../platform/platformName';
import { configLoadSuccess, dispatch } from '../actions';
import { Lib } from '../Lib';
import { isRecord } from '../records/isRecord';
import { Store } from '../Store';
import { cancelRetry, retryLater } from '../server/retryLater';
import { Trigger } from '../Trigger';
import { Util } from '../Util';

type Settings = Record<string, unknown>;

declare module '../Trigger' {
  interface Events {
    'Config.initialized': undefined;
    /** The server has answered in this run. */
    'Config.loaded': undefined;
  }
}

declare module '../Store' {
  interface StoredValues {
    config: Settings;
  }
}

/** How long the app waits for its first settings. They still count when they come later. */
const patience = 10_000;

const variants = platformName === 'android' ? ['android-', 'A_'] : ['ios-', 'I_'];

let local: Settings = {};
let tellReady: (() => void) | undefined;
let ready = false;

/** Point values, feature switches and service settings, as the server has them for this edition. */
export const Config = {
  values: {} as Settings,

  /** Ends as soon as there are settings of an earlier run, or the server has answered. */
  init(section: Settings = {}): Promise<void> {
    local = section;
    const whenReady = new Promise<void>((resolve) => {
      tellReady = resolve;
    });
    const stored = Store.get('config', {});
    if (Object.keys(stored).length) {
      Config.cache(stored);
      becomeReady();
    }
    setTimeout(becomeReady, patience);
    Config.load('runtime');
    return whenReady;
  },

  ready: () => ready,

  /** The value at a dotted path, or the one that this platform has in its place. */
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

  /** Adds the server's settings to those that are known. */
  async load(name: string): Promise<void> {
    cancelRetry('Config.load');
    const path = `/programs/:program_id/config/${name}.json`;
    const api_key = Lib.Build.get('CONFIG_API_KEY');
    const { body, failed } = await Lib.Remote.get(path, { api_key });
    if (!failed && isRecord(body)) {
      // An outage is over as soon as the server no longer tells of it.
      Config.values = { ...Config.values, system_maintenance: null };
      Config.cache(body);
      Trigger.fire('Config.loaded');
    }
    becomeReady();
    // No screen opens without them.
    if (!Config.val('features')) {
      const pause = patience;
      retryLater('Config.load', () => Config.load(name), { pause, isForEverybody: true });
    }
  },

  /** Adds to the settings. In debug builds those of the build itself win over all others. */
  cache(settings: unknown) {
    if (!isRecord(settings)) return;
    const added = Lib.Build.isDebug() ? Util.deepUpdate(settings, local) : settings;
    Config.values = Util.deepUpdate(Config.values, added);
    dispatch(configLoadSuccess(Config.values));
    Store.set('config', Config.values);
  },
};

function becomeReady() {
  if (ready) return;
  ready = true;
  tellReady?.();
  Trigger.fire('Config.initialized');
}
