import { openStorage } from './openStorage';

/** A synchronous storage for texts on the device. */
export interface KeyValueStorage {
  keys(): string[];
  get(key: string): string | undefined;
  set(key: string, text: string): void;
  remove(key: string): void;
  /** Removes all texts of this storage, and nothing else. */
  clear(): void;
}

const storage = openStorage();

export const keyValueStorage: KeyValueStorage = {
  keys: () => storage.getAllKeys(),
  get: (key) => storage.getString(key),
  set: (key, text) => storage.set(key, text),
  remove: (key) => {
    storage.remove(key);
  },
  clear: () => storage.clearAll(),
};
