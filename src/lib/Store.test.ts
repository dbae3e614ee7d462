import { keyValueStorage } from '../platform/keyValueStorage';
import { secureStorage } from '../platform/secureStorage';
import { Store } from './Store';

const key = 'App.paused_at';

/** The store of the next run on the same phone. */
function restart() {
  jest.resetModules();
  return (require('./Store') as typeof import('./Store')).Store;
}

test('values outlive the run', () => {
  Store.set(key, 7);
  expect(Store.get(key, 5)).toBe(7);
  expect(restart().get(key, 5)).toBe(7);
  Store.rm(key);
  expect(restart().get(key, 5)).toBe(5);
});

test.each(['{"half', '{}', '[7]', '"7"', 'null', '0'])('a stored %s is no number', (text) => {
  keyValueStorage.set(key, text);
  expect(restart().get(key, 5)).toBe(5);
  expect(restart().get(key, (value) => typeof value === 'number')).toBe(
    text === '0' ? 0 : undefined,
  );
});

test('a full storage stops nobody', () => {
  jest.spyOn(keyValueStorage, 'set').mockImplementationOnce(() => {
    throw new Error('full');
  });
  Store.set(key, 7);
  expect(Store.get(key, 5)).toBe(7);
});

test('forgets everything, secrets too', () => {
  Store.set(key, 7);
  secureStorage.set('jwt', 'token');
  Store.clear();
  expect(Store.get(key, 5)).toBe(5);
  expect(secureStorage.get('jwt')).toBeUndefined();
});
