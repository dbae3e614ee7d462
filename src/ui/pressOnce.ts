import { limit } from '../lib/limit';

/**
 * Takes a double press for one where its second half would do harm: it opens a page of the web again,
 * or presses what has moved under the finger.
 */
export const pressOnce = limit(300, 'first', (press: () => void) => press());
