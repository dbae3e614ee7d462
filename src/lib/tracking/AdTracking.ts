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
    /** There is an advertising id for the first time. */
    'AdTracking.initialized': undefined;
    'AdTracking.refreshed': undefined;
    /** The phone gives no advertising id, or does not answer. */
    'AdTracking.failed': undefined;
    /** There is another id, or the member has changed their mind about tracking. */
    'advertising_id.changed': undefined;
    'device_id.changed': undefined;
  }
}

declare module '../Store' {
  interface StoredValues {
    developer_ad_id: string;
  }
}

/** How long others wait for the phone's answer. It still counts when it comes later. */
const patience = 5_000;

const isIOS = platformName === 'ios';

const developerId = Store.get('developer_ad_id', Util.guid());
Store.set('developer_ad_id', developerId);

/** The phone's advertising id, and whether its member allows ads to track them. */
export const AdTracking = {
  // What is known so far, for developers to look at; everybody else asks the functions below.
  _adId: null as string | null,
  _canTrack: null as boolean | null,
  _ready: false,
  _initialized: true,
  _developer_ad_id: developerId,
  /** Only an iPhone has one. */
  _transparency_status: '' as PermissionResult | '',

  /** Reads the id and the permission anew. A phone may have none to give: this ends all the same. */
  refresh: () =>
    new Promise<void>((resolve) => {
      const silence = setTimeout(() => {
        Trigger.fire('AdTracking.failed');
        resolve();
      }, patience);
      read()
        .finally(() => clearTimeout(silence))
        .then(take, fail)
        .finally(resolve);
    }),

  ready: () => AdTracking._ready,
  enabled: () => AdTracking._canTrack,

  /** The id to hand out; with `force` also when the member does not allow tracking. */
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

function take(answer: TrackingInfo) {
  const before = { id: AdTracking._adId, allowed: AdTracking._canTrack };
  const id = answer.advertisingId ?? null;
  const allowed = canTrack(answer);
  Object.assign(AdTracking, { _adId: id, _canTrack: allowed, _ready: true });

  if (!before.id) Trigger.fire('AdTracking.initialized');
  if (id !== before.id || allowed !== before.allowed) Trigger.fire('advertising_id.changed');
  if (id !== before.id) Trigger.fire('device_id.changed');
  Lib.Event.track('advertising_id_request', { canTrack: allowed });
  Lib.Event.track(allowed ? 'advertising_id_enabled' : 'advertising_id_disabled');
  Trigger.fire('AdTracking.refreshed');
}

/** An iPhone allows it until the member has said no for good. */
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
