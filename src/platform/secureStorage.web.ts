import { keyValueStorage } from './keyValueStorage';
import type { SecureStorage } from './secureStorage';

const prefix = 'secret:';

/** A browser has no secure storage, so secrets are stored with the other values. */
export const secureStorage: SecureStorage = {
  get: (name) => keyValueStorage.get(prefix + name),
  set: (name, secret) => keyValueStorage.set(prefix + name, secret),
  remove: (name) => keyValueStorage.remove(prefix + name),
  clear() {
    for (const key of keyValueStorage.keys()) {
      if (key.startsWith(prefix)) keyValueStorage.remove(key);
    }
  },
};
