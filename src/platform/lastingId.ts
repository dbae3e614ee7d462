import { randomUUID } from 'expo-crypto';
import { createMMKV } from 'react-native-mmkv';

// Apart from the values of the member, which a sign-out clears.
const storage = createMMKV({ id: 'device' });

/** An id that is made once for this installation and stays. */
export function lastingId(name: string, make: () => string = randomUUID): string {
  const known = storage.getString(name);
  if (known) return known;
  const id = make();
  storage.set(name, id);
  return id;
}
