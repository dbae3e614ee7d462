import * as SecureStore from 'expo-secure-store';
import { createMMKV, deleteMMKV, existsMMKV, type MMKV } from 'react-native-mmkv';
import { appState } from './appState';
import { liveUpdate } from './liveUpdate';
import { platformName } from './platformName';
import { randomId } from './randomId';

/** The unencrypted storage, for phones where the encrypted one fails. */
const plainId = 'store';

/**
 * The name of the key in the secure storage. It isn't one of the member's secrets, which a sign-out clears.
 */
const secretName = 'storage';
// The key never leaves this phone, even if a backup copies the file.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/**
 * Opens the encrypted storage, as the data includes addresses and birthdays. Each key has its own file.
 * Without the key, as on a new phone, the app starts with an empty one.
 */
export function openStorage(): MMKV {
  try {
    const secret = SecureStore.getItem(secretName, options);
    if (!secret) return encrypt();
    // A key that was read back is stored safely, so the plain copy can go.
    if (existsMMKV(plainId)) deleteMMKV(plainId);
    return unlock(secret);
  } catch {
    // The phone is full or has no working secure storage. The app uses the unencrypted storage and tries
    // again at the next start.
    if (platformName === 'ios') restartWhenOpened();
    return createMMKV({ id: plainId });
  }
}

/** Moves the existing data into a new encrypted file. */
function encrypt() {
  // If the secure storage fails, it must fail here, before a file without a key exists.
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
 * After a reboot, an iPhone may start the app for a push message before it was unlocked, when secrets can't
 * be read. The app restarts when it is opened, so that the member doesn't find it empty.
 */
function restartWhenOpened() {
  if (appState.current() !== 'background') return;
  const stop = appState.onChange((state) => {
    if (state !== 'active') return;
    stop();
    liveUpdate.restart();
  });
}
