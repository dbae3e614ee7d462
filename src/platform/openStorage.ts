import * as SecureStore from 'expo-secure-store';
import { createMMKV, deleteMMKV, existsMMKV, type MMKV } from 'react-native-mmkv';
import { randomId } from './randomId';

/** Where earlier versions of the app kept everything in plain text. */
const formerId = 'store';

/** Apart from the member's secrets, which a sign-out clears. */
const secretName = 'storage';
// A backup or another phone may get the file, never the key.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/**
 * What the app remembers tells where members live and when they were born, so it is encrypted. Each key
 * has a file of its own: without the key, as on another phone, the app begins with an empty one.
 */
export function openStorage(): MMKV {
  const known = knownSecret();
  if (known) {
    if (existsMMKV(formerId)) deleteMMKV(formerId);
    return unlock(known);
  }
  const secret = `${randomId()} ${randomId().replaceAll('-', '')}`;
  const storage = unlock(secret);
  const former = createMMKV({ id: formerId });
  for (const key of former.getAllKeys()) storage.set(key, former.getString(key) ?? '');
  try {
    SecureStore.setItem(secretName, secret, options);
    // The file itself can only go once nothing has it open: at the next start.
    former.clearAll();
  } catch {
    // Before its first unlocking, a phone keeps no secrets. The next start finds all as it was.
  }
  return storage;
}

function unlock(secret: string) {
  const [id = '', encryptionKey] = secret.split(' ');
  return createMMKV({ id, encryptionKey, encryptionType: 'AES-256' });
}

function knownSecret() {
  try {
    return SecureStore.getItem(secretName, options);
  } catch {
    return null;
  }
}
