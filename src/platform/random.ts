import { getRandomValues } from 'expo-crypto';

/** Returns cryptographically secure random bytes. */
export const randomBytes = (count: number): Uint8Array => getRandomValues(new Uint8Array(count));
