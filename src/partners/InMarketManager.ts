import { Lib } from '../lib/Lib';
import { type PermissionResult, PermissionsHelper } from '../lib/phone/PermissionsHelper';
import { earnPermission, hasEarnedPermission } from '../onboarding/setup/earnPermission';

type LocationKind = 'location' | 'background_location';

/** What the member's history says about the points. */
const notes = {
  location: 'Enabled Location Data',
  background_location: 'Enabled Background Location Data',
};

/** Our side of the ad network that pays for offers near certain places. */
export const InMarketManager = {
  /** Newer versions of Android ask for the location in the background on its own. */
  requiresBackgroundAccess: () => Lib.Build.isAndroid() && Lib.Device.platformVersionIsAtLeast(10),

  /** What a permission earns; nothing once it was paid for. */
  getLocationPoints(kind: LocationKind): number {
    if (hasEarnedPermission(notes[kind])) return 0;
    return InMarketManager.requiresBackgroundAccess() ? 500 : 1000;
  },

  checkPermission: (kind: LocationKind) =>
    new Promise<PermissionResult>((resolve) => PermissionsHelper.checkPermission(kind, resolve)),

  /** Asks the member if the phone still does, and pays for a yes. */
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
