import { createMMKV } from 'react-native-mmkv';
import { randomId } from './randomId';

// Apart from the member's values, which a sign-out clears.
const storage = createMMKV({ id: 'device' });

/** For a browser without a simulated phone: an id that is made up once and then stays. */
export function lastingId(name: 'device' | 'advertising') {
  const id = storage.getString(name) ?? randomId();
  storage.set(name, id);
  return id;
}
