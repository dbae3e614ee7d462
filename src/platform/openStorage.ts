import * as SecureStore from 'expo-secure-store';
import { createMMKV, deleteMMKV, existsMMKV, type MMKV } from 'react-native-mmkv';
import { appState } from './appState';
import { liveUpdate } from './liveUpdate';
import { platformName } from './platformName';
import { randomId } from './randomId';

/** Where earlier versions of the app kept everything in plain text. */
const plainId = 'store';

/** Apart from the member's secrets, which a sign-out clears. */
const secretName = 'storage';
// A backup or another phone may get the file, never the key.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/**
 * What the app remembers tells where members live and when they were born, so it is encrypted. Each key
 * has a file of its own: without the key, as on another phone, the app begins with an empty one.
 */
export function openStorage(): MMKV {
  try {
    const secret = SecureStore.getItem(secretName, options);
    if (!secret) return encrypt();
    // Only now is it sure that the key outlives the app.
    if (existsMMKV(plainId)) deleteMMKV(plainId);
    return unlock(secret);
  } catch {
    // Full, or the phone keeps no secrets: the app remembers as it did before, and tries again next time.
    if (platformName === 'ios') beginAnewWhenOpened();
    return createMMKV({ id: plainId });
  }
}

/** Moves what is there into a new file. */
function encrypt() {
  // A phone that keeps no secrets says so here, before there is a file without a key.
  SecureStore.setItem(secretName, '', options);
  const secret = `${randomId()} ${randomId().replaceAll('-', '')}`;
  const storage = unlock(secret);
  const plain = createMMKV({ id: plainId });
  try {
    for (const key of plain.getAllKeys()) storage.set(key, plain.getString(key) ?? '');
    SecureStore.setItem(secretName, secret, options);
  } catch (error) {
    storage.clearAll();
    throw error;
  }
  return storage;
}

function unlock(secret: string) {
  const [id = '', encryptionKey] = secret.split(' ');
  return createMMKV({ id, encryptionKey, encryptionType: 'AES-256' });
}

/**
 * An iPhone may start the app for a message before it was first unlocked, and gives out no secrets then.
 * Whoever opens the app later must not find it empty.
 */
function beginAnewWhenOpened() {
  if (appState.current() !== 'background') return;
  const stop = appState.onChange((state) => {
    if (state !== 'active') return;
    stop();
    liveUpdate.restart();
  });
}
