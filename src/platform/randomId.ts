import { randomBytes } from './random';

/** Returns a random id in the form of a UUID. `crypto.randomUUID` is missing on unencrypted pages. */
export const randomId = () =>
  Array.from(randomBytes(16), (byte) => byte.toString(16).padStart(2, '0'))
    .join('')
    .replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
