import { limit } from '../lib/limit';

/**
 * Ignores the second press of a double press. It would open a web page twice, or press a button that has just
 * moved under the finger.
 */
export const pressOnce = limit(300, 'first', (press: () => void) => press());
