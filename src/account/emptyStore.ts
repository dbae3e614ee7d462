import { Store } from '../lib/Store';
import { secureStorage } from '../platform/secureStorage';

/**
 * The keys that belong to the phone and not to a member: where the installation came from, the answers
 * about notifications, the difference to the server's clock, and that this is the released version.
 */
const keysOfPhone = [
  'appsflyer',
  'permissions/paid',
  'skippedPushPermissions',
  'serverClock.ahead',
  'Feature.liveVersion',
] as const;

/**
 * Deletes all stored data of the member. The device ID stays, because it identifies the account that this
 * phone got after the last sign-out.
 */
export function emptyStore() {
  const deviceId = secureStorage.get('device_id');
  const kept = keysOfPhone.map((key) => [key, Store.get(key, Boolean)] as const);
  Store.clear();
  if (deviceId) secureStorage.set('device_id', deviceId);
  for (const [key, value] of kept) {
    if (value) Store.set(key, value);
  }
}
