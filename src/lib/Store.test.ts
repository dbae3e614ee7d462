/*
 * Checks that stored values outlive a restart, that unsuitable ones are refused, and that a
 * failing write does no harm to the running app. A restart is imitated by loading the store's
 * module again: its cache is then empty, so reads go to the storage.
 */
import { keyValueStorage } from '../platform/keyValueStorage';
import { secureStorage } from '../platform/secureStorage';
import { Store } from './Store';

const key = 'App.paused_at';

/** Restarts the app on the same phone, and returns its store. */
function restart() {
  jest.resetModules();
  return (require('./Store') as typeof import('./Store')).Store;
}

test('values survive a restart', () => {
  Store.set(key, 7);
  expect(Store.get(key, 5)).toBe(7);
  expect(restart().get(key, 5)).toBe(7);
  Store.rm(key);
  expect(restart().get(key, 5)).toBe(5);
});

test.each(['{"half', '{}', '[7]', '"7"', 'null', '0'])('a stored %s is no number', (text) => {
  keyValueStorage.set(key, text);
  expect(restart().get(key, 5)).toBe(5);
  // With a default, 0 counts as empty and gives 5; with a check, it passes as a number and is
  // returned.
  expect(restart().get(key, (value) => typeof value === 'number')).toBe(
    text === '0' ? 0 : undefined,
  );
});

test('the app continues when the storage is full', () => {
  jest.spyOn(keyValueStorage, 'set').mockImplementationOnce(() => {
    throw new Error('full');
  });
  // `set` fills the cache before it writes, so the value stays readable during this run.
  Store.set(key, 7);
  expect(Store.get(key, 5)).toBe(7);
});

test('clearing the store also deletes secrets', () => {
  Store.set(key, 7);
  secureStorage.set('jwt', 'token');
  Store.clear();
  expect(Store.get(key, 5)).toBe(5);
  expect(secureStorage.get('jwt')).toBeUndefined();
});
