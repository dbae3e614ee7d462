import * as SecureStore from 'expo-secure-store';

/** The names of all secrets. They are listed here because the phone's storage has no list of its keys. */
const names = ['jwt', 'jwt_staging', 'device_id'] as const;
type SecretName = (typeof names)[number];

/** The phone's secure storage for secrets, such as the bearer token. */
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
      // Values that can no longer be decrypted are lost.
      return undefined;
    }
  },

  set: (name, secret) => SecureStore.setItem(name, secret, options),

  // This writes an empty text, as a deletion runs later and could remove the next secret.
  remove: (name) => SecureStore.setItem(name, '', options),

  clear: () => names.forEach(secureStorage.remove),
};
