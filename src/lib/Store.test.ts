import { keyValueStorage } from '../platform/keyValueStorage';
import { secureStorage } from '../platform/secureStorage';
import { Store } from './Store';

const key = 'App.paused_at';

/** The store of the next run on the same phone. */
function restart() {
  jest.resetModules();
  return (require('./Store') as typeof import('./Store')).Store;
}

test('values outlive the run; a stored 0 reads as the default, but not for a callback', () => {
  Store.set(key, 7);
  expect(Store.get(key)).toBe(7);
  expect(restart().get(key)).toBe(7);

  Store.set(key, 0);
  expect(Store.get(key, 5)).toBe(5);
  Store.get(key, (value) => expect(value).toBe(0));
  Store.rm(key);
  Store.get(key, (value) => expect(value).toBeNull());
  expect.assertions(5);
});

test('a text that cannot be read counts as none', () => {
  keyValueStorage.set(key, '{"half');
  const callback = jest.fn();
  restart().get(key, callback);
  expect(callback).toHaveBeenCalledWith(null);
});

test('a full storage stops nobody', () => {
  jest.spyOn(keyValueStorage, 'set').mockImplementationOnce(() => {
    throw new Error('full');
  });
  const written = jest.fn();
  Store.set(key, 7, written);
  expect(written).not.toHaveBeenCalled();
  expect(Store.get(key)).toBe(7);
});

test('forgets everything, secrets too', () => {
  Store.set(key, 7);
  secureStorage.set('jwt', 'token');
  Store.clear();
  expect(Store.get(key)).toBeUndefined();
  expect(secureStorage.get('jwt')).toBeUndefined();
});
