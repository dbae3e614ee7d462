/**
 * "denied" may be asked again, "blocked" only changes in the phone's settings, "unavailable" means
 * that this phone has no such thing.
 */
export type Permission = 'granted' | 'denied' | 'blocked' | 'unavailable';

/** The answer of an Expo package in these words. */
export const toPermission = (answer: { granted: boolean; canAskAgain: boolean }): Permission =>
  answer.granted ? 'granted' : answer.canAskAgain ? 'denied' : 'blocked';
