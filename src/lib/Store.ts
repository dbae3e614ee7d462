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

// The very objects that were set or read: who changes one changes what the others see.
const cache = new Map<StoreKey, unknown>();
let guid: string | undefined;

type Fits = (value: unknown) => boolean;

interface KeyValueStore {
  /** The store under the name of whom the values belong to, once that is known. */
  member?: KeyValueStore;
  player?: KeyValueStore;
  device?: KeyValueStore;

  /** An identifier of this run of the app. */
  guid(): string;

  /** The stored value; the default when there is none, when it is empty or of another kind. */
  get<Key extends StoreKey>(
    key: Key,
    fallback: NonNullable<StoredValues[Key]>,
  ): NonNullable<StoredValues[Key]>;
  /** For a key with values of several kinds: the stored one if it passes. */
  get<Key extends StoreKey>(key: Key, fits: Fits): StoredValues[Key] | undefined;

  set<Key extends StoreKey>(key: Key, value: StoredValues[Key]): void;
  rm(key: StoreKey): void;
  keys(): StoreKey[];
  /** Forgets everything, secrets included. */
  clear(): void;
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

  get(key: StoreKey, wanted: unknown) {
    if (!cache.has(key)) cache.set(key, read(key));
    const value = cache.get(key);
    if (typeof wanted === 'function') return (wanted(value) ? value : undefined) as never;
    return (value && kindOf(value) === kindOf(wanted) ? value : wanted) as never;
  },

  set(key, value) {
    cache.set(key, value ?? null);
    attempt(`Store.set ${key}`, () =>
      keyValueStorage.set(key, JSONHelper.stringify(value ?? null)),
    );
  },

  rm(key) {
    cache.delete(key);
    attempt(`Store.rm ${key}`, () => keyValueStorage.remove(key));
  },

  keys: () => keyValueStorage.keys() as StoreKey[],

  clear() {
    cache.clear();
    attempt('Store.clear', keyValueStorage.clear);
    attempt('Store.clear secrets', secureStorage.clear);
  },
};

/** A value of another kind was left by an accident or by another version of the app. */
const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);

/** Does something with the storage. Values never reach the log. */
function attempt(what: string, action: () => void) {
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
