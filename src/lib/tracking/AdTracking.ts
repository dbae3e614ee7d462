import { advertisingId, type TrackingInfo } from '../../platform/advertisingId';
import { platformName } from '../../platform/platformName';
import { Debug } from '../Debug';
import { Lib } from '../Lib';
import { type PermissionResult, PermissionsHelper } from '../phone/PermissionsHelper';
import { Store } from '../Store';
import { Trigger } from '../Trigger';
import { Util } from '../Util';

declare module '../Trigger' {
  interface Events {
    /** The first advertising ID is known. */
    'AdTracking.initialized': undefined;
    'AdTracking.refreshed': undefined;
    /** The phone provided no advertising ID, or took too long. */
    'AdTracking.failed': undefined;
    /** The advertising ID or the permission to track has changed. */
    'advertising_id.changed': undefined;
    'device_id.changed': undefined;
  }
}

declare module '../Store' {
  interface StoredValues {
    developer_ad_id: string;
  }
}

/** How long callers wait for the phone. A later result is still used. */
const timeout = 5_000;

const isIOS = platformName === 'ios';

const developerId = Store.get('developer_ad_id', Util.guid());
Store.set('developer_ad_id', developerId);

/** The phone's advertising ID, and whether the member allows tracking. */
export const AdTracking = {
  // The current state, shown to developers. Other code uses the functions below.
  _adId: null as string | null,
  _canTrack: null as boolean | null,
  _ready: false,
  _initialized: true,
  _developer_ad_id: developerId,
  /** The result of the tracking permission, on iPhones only. */
  _transparency_status: '' as PermissionResult | '',

  /** Reads the ID and the permission again. Resolves also if the phone doesn't provide them. */
  refresh: () =>
    new Promise<void>((resolve) => {
      const silence = setTimeout(() => {
        Trigger.fire('AdTracking.failed');
        resolve();
      }, timeout);
      read()
        .finally(() => clearTimeout(silence))
        .then(update, fail)
        .finally(resolve);
    }),

  ready: () => AdTracking._ready,
  enabled: () => AdTracking._canTrack,

  /** Returns the ID to send. With `force`, also if the member doesn't allow tracking. */
  adId(force = false) {
    if (Lib.Build.isDebug() && Lib.Member.isDeveloper()) return AdTracking._developer_ad_id;
    return force || AdTracking._canTrack ? AdTracking._adId : null;
  },
};

const transparency = () =>
  new Promise<PermissionResult>((resolve) =>
    PermissionsHelper.checkPermission('app_tracking_transparency', resolve),
  );

async function read() {
  if (isIOS) AdTracking._transparency_status = await transparency();
  return advertisingId.refresh();
}

function update(info: TrackingInfo) {
  const before = { id: AdTracking._adId, allowed: AdTracking._canTrack };
  const id = info.advertisingId ?? null;
  const allowed = canTrack(info);
  Object.assign(AdTracking, { _adId: id, _canTrack: allowed, _ready: true });

  if (!before.id) Trigger.fire('AdTracking.initialized');
  if (id !== before.id || allowed !== before.allowed) Trigger.fire('advertising_id.changed');
  if (id !== before.id) Trigger.fire('device_id.changed');
  Lib.Event.track('advertising_id_request', { canTrack: allowed });
  Lib.Event.track(allowed ? 'advertising_id_enabled' : 'advertising_id_disabled');
  Trigger.fire('AdTracking.refreshed');
}

/** On iPhones, tracking is allowed until the member has blocked it. */
const canTrack = ({ trackingEnabled }: TrackingInfo) =>
  trackingEnabled || (isIOS && AdTracking._transparency_status !== 'blocked');

function fail(error: unknown) {
  Trigger.fire('AdTracking.failed');
  if (!isIOS) {
    Lib.Modals.alert(
      'Please make sure you have linked an account to the Play Store.',
      'Error Starting Google Play Services',
    );
  }
  Debug.log('device:ad_tracking', 'AdTracking.refresh failed', error);
}

Trigger.on('Permissions.transparency_granted', 'AdTracking.refresh', () => {
  AdTracking.refresh();
});
