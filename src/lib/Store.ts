import { keyValueStorage } from '../platform/keyValueStorage';
import { secureStorage } from '../platform/secureStorage';
import { Debug } from './Debug';
import { JSONHelper } from './JSONHelper';
import { Trigger } from './Trigger';
import { Util } from './Util';

/**
 * The keys of the store with their values. Each subsystem adds its own beside its code:
 * `declare module '../lib/Store' { interface StoredValues { 'badge.home': BadgeValue } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the subsystems
export interface StoredValues {}

export type StoreKey = keyof StoredValues;

// The very objects that were set or read: who changes one changes what the others see.
const cache = new Map<StoreKey, unknown>();
let guid: string | undefined;

interface KeyValueStore {
  /** The store under the name of whom the values belong to, once that is known. */
  member?: KeyValueStore;
  player?: KeyValueStore;
  device?: KeyValueStore;

  /** An identifier of this run of the app. */
  guid(): string;

  /** The stored value; missing, or the default, when there is none or it is 0, false or empty. */
  get<Key extends StoreKey>(key: Key): StoredValues[Key] | undefined;
  /** Calls back with the stored value as it is, or null. */
  get<Key extends StoreKey>(key: Key, callback: (value: StoredValues[Key] | null) => void): void;
  get<Key extends StoreKey>(
    key: Key,
    fallback: NonNullable<StoredValues[Key]>,
  ): NonNullable<StoredValues[Key]>;

  set<Key extends StoreKey>(key: Key, value: StoredValues[Key], callback?: () => void): void;
  rm(key: StoreKey, callback?: () => void): void;
  /** Forgets everything, secrets included. */
  clear(callback?: () => void): void;
}

/**
 * What the app remembers between two runs. Storage answers at once, so a value is there from the
 * first moment on. Dates are texts again after a restart.
 */
export const Store: KeyValueStore = {
  guid() {
    guid ??= Util.guid();
    return guid;
  },

  get(key: StoreKey, fallback?: unknown) {
    if (!cache.has(key)) cache.set(key, read(key));
    const value = cache.get(key);
    return (typeof fallback === 'function' ? fallback(value) : value || fallback) as never;
  },

  set(key, value, callback) {
    cache.set(key, value ?? null);
    const write = () => keyValueStorage.set(key, JSONHelper.stringify(value ?? null));
    if (attempt(`Store.set ${key}`, write)) callback?.();
  },

  rm(key, callback) {
    cache.delete(key);
    if (attempt(`Store.rm ${key}`, () => keyValueStorage.remove(key))) callback?.();
  },

  clear(callback) {
    cache.clear();
    attempt('Store.clear', keyValueStorage.clear);
    attempt('Store.clear secrets', secureStorage.clear);
    callback?.();
  },
};

/** Does something with the storage; answers whether it worked. Values never reach the log. */
function attempt(what: string, action: () => void): boolean {
  try {
    action();
    Debug.log('storage', what);
    return true;
  } catch (error) {
    Debug.warn('storage', `${what} error:`, error);
    return false;
  }
}

function read(key: StoreKey): unknown {
  try {
    return JSON.parse(JSONHelper.clean_string(keyValueStorage.get(key)) ?? 'null');
  } catch (error) {
    Debug.log('storage', 'Store.get error:', key, error);
    return null;
  }
}

Trigger.once('device_id.changed', 'Store.onTracking', () => {
  Store.device = Store;
});
Trigger.on('Member.set', 'Store.onMemberChange', () => {
  Store.member = Store;
  Store.player = Store;
});
