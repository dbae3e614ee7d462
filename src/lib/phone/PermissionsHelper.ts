/*
 * Reads and requests permissions through the platform modules and hands each outcome to a
 * callback. `check` and `askMember` pick the platform call that fits the kind and the phone. Both
 * run inside `resultOf`, which logs the outcome and turns a failure into "error", so the callback
 * runs either way.
 */
import { advertisingId } from '../../platform/advertisingId';
import { deviceInfo } from '../../platform/deviceInfo';
import { type LocationAccuracy, location } from '../../platform/location';
import type { Permission } from '../../platform/permission';
import { platformName } from '../../platform/platformName';
import { Debug } from '../Debug';
import { Lib } from '../Lib';
import { Trigger } from '../Trigger';
import { VersionCompare } from './VersionCompare';

export type PermissionKind = 'app_tracking_transparency' | 'location' | 'background_location';
export type PermissionResult = Permission | 'error';

declare module '../Trigger' {
  interface Events {
    'Permissions.transparency_granted': undefined;
  }
}

const isIOS = platformName === 'ios';

/** Checks and requests permissions. On iPhones, "location" includes the background. */
export const PermissionsHelper = {
  checkPermission(kind: PermissionKind, callback: (result: PermissionResult) => void) {
    resultOf(`check ${kind}`, () => check(kind)).then(callback);
  },

  /** Calls back with a list. Its first entry is the result, a third one is for the background. */
  requestPermission(kind: PermissionKind, callback?: (results: PermissionResult[]) => void) {
    resultOf(`request ${kind}`, () => askMember(kind)).then((results) => {
      // Fires before the callback, so listeners are told before the caller goes on. If the request
      // failed, `results` is the text "error" and its first character does not match.
      if (kind === 'app_tracking_transparency' && results[0] === 'granted') {
        Trigger.fire('Permissions.transparency_granted');
      }
      callback?.(results === 'error' ? ['error'] : results);
    });
  },

  /** Whether this version of iOS asks members before an app may track them. */
  isAppTrackingEligible: () => isIOS && VersionCompare(deviceInfo.systemVersion(), '14.5') >= 0,

  checkLocationAccuracy(callback: (accuracy: LocationAccuracy | 'error') => void) {
    resultOf('check accuracy', location.accuracy).then(callback);
  },

  requestLocationAccuracy(callback: (accuracy: LocationAccuracy | 'error') => void) {
    resultOf('request accuracy', () =>
      location.requestFullAccuracy('NSPreciseLocationDescription'),
    ).then(callback);
  },
};

/**
 * Only reads, without asking the member. On iPhones "location" falls through to the background
 * permission, just like "background_location".
 */
async function check(kind: PermissionKind): Promise<Permission> {
  if (kind === 'app_tracking_transparency') return advertisingId.permission();
  // The precise permission decides: with fine "denied" and coarse "granted" the result is
  // "denied".
  if (kind === 'location' && !isIOS) return (await location.permission()).fine;
  return location.backgroundPermission();
}

async function askMember(kind: PermissionKind): Promise<Permission[]> {
  if (kind === 'app_tracking_transparency') return [await advertisingId.requestPermission()];
  if (kind === 'background_location' || isIOS)
    return [await location.requestBackgroundPermission()];
  const { fine, coarse } = await location.requestPermission();
  // Android has had a separate background permission only since version 10, so older phones get a
  // list of two.
  if (!Lib.Device.platformVersionIsAtLeast(10)) return [fine, coarse];
  // The background permission is requested separately, after an explanation.
  return [fine, coarse, await location.backgroundPermission()];
}

/** Returns "error" if the action fails. */
async function resultOf<Result>(name: string, action: () => Promise<Result>) {
  try {
    // The `await` has to stay inside the `try`: if the promise were returned directly, its
    // rejection would get past the `catch`.
    const result = await action();
    Debug.log('permissions:helper', name, result);
    return result;
  } catch (error) {
    Debug.warn('permissions:helper', name, error);
    return 'error';
  }
}
