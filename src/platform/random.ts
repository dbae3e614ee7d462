import { getRandomValues } from 'expo-crypto';

/** Random bytes that nobody can predict: fit for identifiers and passwords. */
export const randomBytes = (count: number): Uint8Array => getRandomValues(new Uint8Array(count));
