import { Store } from '../lib/Store';
import { secureStorage } from '../platform/secureStorage';

/**
 * Forgets all that is stored of the member. What belongs to the phone stays: which account it signs in,
 * without which it would open the one from before the last sign-out, and where this installation came from.
 */
export function emptyStore() {
  const deviceId = secureStorage.get('device_id');
  const origin = Store.get('appsflyer', {});
  Store.clear();
  if (deviceId) secureStorage.set('device_id', deviceId);
  Store.set('appsflyer', origin);
}
