/**
 * "denied" can be requested again, "blocked" can only be changed in the phone's settings, and "unavailable"
 * means that this phone lacks the feature.
 */
export type Permission = 'granted' | 'denied' | 'blocked' | 'unavailable';

/** Converts the response of an Expo package. */
export const toPermission = (answer: { granted: boolean; canAskAgain: boolean }): Permission =>
  answer.granted ? 'granted' : answer.canAskAgain ? 'denied' : 'blocked';
