import { keyValueStorage } from '../platform/keyValueStorage';
import { secureStorage } from '../platform/secureStorage';
import { Debug } from './Debug';
import { JSONHelper } from './server/JSONHelper';
import { Trigger } from './Trigger';
import { Util } from './Util';

/**
 * The keys of the store with their values. Each subsystem adds its own beside its code:
 * `declare module '../lib/Store' { interface StoredValues { 'badge.home': BadgeValue } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the subsystems
export interface StoredValues {}

export type StoreKey = keyof StoredValues;

// Holds the same objects that were set or read. Changing one changes it for all readers.
const cache = new Map<StoreKey, unknown>();
let guid: string | undefined;

type Check = (value: unknown) => boolean;

interface KeyValueStore {
  /** Other names for the same store, with which callers can say whose values they use. */
  member?: KeyValueStore;
  player?: KeyValueStore;
  device?: KeyValueStore;

  /** A random ID of this run of the app. */
  guid(): string;

  /** Returns the stored value, or the default if the value is missing, empty or of another type. */
  get<Key extends StoreKey>(
    key: Key,
    fallback: NonNullable<StoredValues[Key]>,
  ): NonNullable<StoredValues[Key]>;
  /** For keys whose values have several types: returns the stored value if it passes the check. */
  get<Key extends StoreKey>(key: Key, check: Check): StoredValues[Key] | undefined;

  set<Key extends StoreKey>(key: Key, value: StoredValues[Key]): void;
  rm(key: StoreKey): void;
  keys(): StoreKey[];
  /** Deletes everything, including secrets. */
  clear(): void;
}

/**
 * The values that survive a restart of the app. Storage is synchronous, so they are available from the
 * start. After a restart, dates are texts.
 */
export const Store: KeyValueStore = {
  guid() {
    guid ??= Util.guid();
    return guid;
  },

  get(key: StoreKey, wanted: unknown) {
    if (!cache.has(key)) cache.set(key, read(key));
    const value = cache.get(key);
    if (typeof wanted === 'function') return (wanted(value) ? value : undefined) as never;
    return (value && kindOf(value) === kindOf(wanted) ? value : wanted) as never;
  },

  set(key, value) {
    cache.set(key, value ?? null);
    logged(`Store.set ${key}`, () => keyValueStorage.set(key, JSONHelper.stringify(value ?? null)));
  },

  rm(key) {
    cache.delete(key);
    logged(`Store.rm ${key}`, () => keyValueStorage.remove(key));
  },

  keys: () => keyValueStorage.keys() as StoreKey[],

  clear() {
    cache.clear();
    logged('Store.clear', keyValueStorage.clear);
    logged('Store.clear secrets', secureStorage.clear);
  },
};

/** A value of another type may come from another version of the app. */
const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);

/** Runs a storage operation and logs a failure. The values themselves are never logged. */
function logged(what: string, action: () => void) {
  try {
    action();
    Debug.log('storage', what);
  } catch (error) {
    Debug.warn('storage', `${what} error:`, error);
  }
}

function read(key: StoreKey): unknown {
  try {
    return JSONHelper.parse(keyValueStorage.get(key) ?? 'null');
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
