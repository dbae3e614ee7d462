import * as SecureStore from 'expo-secure-store';

/** Every secret by its name. They are listed here because the phone cannot tell what it keeps. */
const names = ['jwt', 'jwt_staging', 'device_id'] as const;
type SecretName = (typeof names)[number];

/** Secrets, such as the bearer token, in the phone's own secure storage. */
export interface SecureStorage {
  get(name: SecretName): string | undefined;
  set(name: SecretName, secret: string): void;
  remove(name: SecretName): void;
  /** Removes every secret. */
  clear(): void;
}

// Push messages may need a secret while the phone is locked.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

export const secureStorage: SecureStorage = {
  get(name) {
    try {
      return SecureStore.getItem(name, options) || undefined;
    } catch {
      // What the phone cannot decipher any more is lost.
      return undefined;
    }
  },

  set: (name, secret) => SecureStore.setItem(name, secret, options),

  // An empty text takes effect at once; a deletion could arrive after the next secret.
  remove: (name) => SecureStore.setItem(name, '', options),

  clear: () => names.forEach(secureStorage.remove),
};
