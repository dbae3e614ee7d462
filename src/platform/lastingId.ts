import { createMMKV } from 'react-native-mmkv';
import { randomId } from './randomId';

// A storage of its own, as a sign-out clears the member's storage.
const storage = createMMKV({ id: 'device' });

/** Returns a random id that stays the same, for browsers without a simulated phone. */
export function lastingId(name: 'device' | 'advertising') {
  const id = storage.getString(name) ?? randomId();
  storage.set(name, id);
  return id;
}
