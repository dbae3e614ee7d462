import { Lib } from '../lib/Lib';
import { type PermissionResult, PermissionsHelper } from '../lib/phone/PermissionsHelper';
import { earnPermission, hasEarnedPermission } from '../onboarding/setup/earnPermission';
import { locationAds } from '../platform/locationAds';

type LocationKind = 'location' | 'background_location';

/** The notes in the member's points history. */
const notes = {
  location: 'Enabled Location Data',
  background_location: 'Enabled Background Location Data',
};

/** The location ad network: asks for its permissions and pays for them. */
export const InMarketManager = {
  /** From Android 10 on, the location in the background is a permission of its own. */
  requiresBackgroundAccess: () =>
    locationAds.isIncluded && Lib.Build.isAndroid() && Lib.Device.platformVersionIsAtLeast(10),

  /** The points for granting a permission, and 0 once they were paid. */
  getLocationPoints(kind: LocationKind): number {
    if (hasEarnedPermission(notes[kind])) return 0;
    return InMarketManager.requiresBackgroundAccess() ? 500 : 1000;
  },

  checkPermission: (kind: LocationKind) =>
    new Promise<PermissionResult>((resolve) => PermissionsHelper.checkPermission(kind, resolve)),

  /** Requests a permission if the phone still shows its prompt, and pays points when it is granted. */
  async requestPermission(kind: LocationKind): Promise<PermissionResult | undefined> {
    const status = await InMarketManager.checkPermission(kind);
    if (status !== 'denied') return status;
    const points = InMarketManager.getLocationPoints(kind);
    const [answer] = await new Promise<PermissionResult[]>((resolve) =>
      PermissionsHelper.requestPermission(kind, resolve),
    );
    if (answer === 'granted') {
      Lib.Event.track(`${kind}_permission_enabled`);
      earnPermission(points, notes[kind]);
    } else if (answer === 'blocked') {
      Lib.Event.track(`${kind}_permission_disabled`);
      const data = kind === 'location' ? 'location data' : 'background location data';
      Lib.Modals.alert(`Reward only eligible for enabling ${data} permissions.`, 'Not Eligible');
    }
    return answer;
  },
};
