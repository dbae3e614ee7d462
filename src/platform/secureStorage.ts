import * as SecureStore from 'expo-secure-store';

/** Secrets, such as the bearer token, in the phone's own secure storage. */
export interface SecureStorage {
  get(name: string): string | undefined;
  set(name: string, secret: string): void;
  remove(name: string): void;
  /** Removes every secret. */
  clear(): void;
}

// Push messages may need a secret while the phone is locked.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

// The phone cannot list what it keeps, so the names are kept beside the secrets.
const NAMES = 'names';

const names = () => read(NAMES)?.split(' ') ?? [];

export const secureStorage: SecureStorage = {
  get: read,

  set(name, secret) {
    SecureStore.setItem(name, secret, options);
    if (!names().includes(name)) SecureStore.setItem(NAMES, [...names(), name].join(' '), options);
  },

  // An empty text takes effect at once; a deletion could arrive after the next secret.
  remove: (name) => SecureStore.setItem(name, '', options),

  clear: () => names().forEach(secureStorage.remove),
};

function read(name: string) {
  try {
    return SecureStore.getItem(name, options) || undefined;
  } catch {
    // What the phone cannot decipher any more is lost.
    return undefined;
  }
}
