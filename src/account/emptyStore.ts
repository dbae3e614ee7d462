import { Store } from '../lib/Store';
import { secureStorage } from '../platform/secureStorage';

/**
 * Where this installation came from, what its members have answered about notifications, its clock, and
 * that it is the released app.
 */
const ofPhone = [
  'appsflyer',
  'permissions/paid',
  'skippedPushPermissions',
  'serverClock.ahead',
  'Feature.liveVersion',
] as const;

/**
 * Forgets all that is stored of the member. What belongs to the phone stays, such as the account that it
 * signs in: without it, it would open the one from before the last sign-out.
 */
export function emptyStore() {
  const deviceId = secureStorage.get('device_id');
  const kept = ofPhone.map((key) => [key, Store.get(key, Boolean)] as const);
  Store.clear();
  if (deviceId) secureStorage.set('device_id', deviceId);
  for (const [key, value] of kept) {
    if (value) Store.set(key, value);
  }
}
