import { createMMKV } from 'react-native-mmkv';
import { randomBytes } from './random';

// Apart from the member's values, which a sign-out clears.
const storage = createMMKV({ id: 'device' });

/** For a browser without a simulated phone: an id that is made up once and then stays. */
export function lastingId(name: 'device' | 'advertising') {
  const id = storage.getString(name) ?? randomId();
  storage.set(name, id);
  return id;
}

// `crypto.randomUUID` is missing on pages that come from another machine without encryption.
const randomId = () =>
  Array.from(randomBytes(16), (byte) => byte.toString(16).padStart(2, '0'))
    .join('')
    .replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
