import { advertisingId, type TrackingInfo } from '../platform/advertisingId';
import type { Permission } from '../platform/permission';
import { platformName } from '../platform/platformName';
import { Build } from './Build';
import { Debug } from './Debug';
import { Lib } from './Lib';
import { Store } from './Store';
import { Trigger } from './Trigger';
import { Util } from './Util';

declare module './Trigger' {
  interface Events {
    /** There is an advertising id for the first time. */
    'AdTracking.initialized': undefined;
    'AdTracking.refreshed': undefined;
    /** The phone gives no advertising id, or does not answer. */
    'AdTracking.failed': undefined;
    'advertising_id.changed': undefined;
  }
}

declare module './Store' {
  interface StoredValues {
    developer_ad_id: string;
  }
}

/** How long others wait for the phone's answer. It still counts when it comes later. */
const patience = 5_000;

let id: string | null = null;
let allowed: boolean | null = null;
let ready = false;
let transparency: Permission | undefined;

const developerId = Store.get('developer_ad_id') ?? Util.guid();
Store.set('developer_ad_id', developerId);

/** The phone's advertising id, and whether its member allows ads to track them. */
export const AdTracking = {
  /** Reads both anew. Calls back only when the phone gives them. */
  async refresh(callback?: (id: string | null) => void) {
    const silence = setTimeout(() => Trigger.fire('AdTracking.failed'), patience);
    let answer: TrackingInfo;
    try {
      transparency = await advertisingId.permission();
      answer = await advertisingId.refresh();
    } catch (error) {
      fail(error);
      return;
    } finally {
      clearTimeout(silence);
    }
    take(answer, callback);
  },

  ready: () => ready,
  enabled: () => allowed,

  /** The id to hand out; with `force` also when the member does not allow tracking. */
  adId(force = false) {
    if (Build.isDebug() && Lib.Member.isDeveloper()) return developerId;
    return force || allowed ? id : null;
  },

  omDeviceId: () => id ?? Build.get('DEVICE_ID'),

  randomAdId: () => (Build.isAndroid() ? Util.guid() : Util.guid().toUpperCase()),
};

function take(answer: TrackingInfo, callback?: (id: string | null) => void) {
  const before = { id, allowed };
  id = answer.advertisingId ?? null;
  allowed = canTrack(answer);
  ready = true;
  callback?.(AdTracking.adId());

  if (!before.id) Trigger.fire('AdTracking.initialized');
  if (id !== before.id || allowed !== before.allowed) Trigger.fire('advertising_id.changed');
  if (id !== before.id) Trigger.fire('device_id.changed');
  Lib.Event.track('advertising_id_request', { canTrack: allowed });
  Lib.Event.track(allowed ? 'advertising_id_enabled' : 'advertising_id_disabled');
  Trigger.fire('AdTracking.refreshed');
}

/** An iPhone allows it until the member has said no for good. */
const canTrack = ({ trackingEnabled }: TrackingInfo) =>
  trackingEnabled || (platformName === 'ios' && transparency !== 'blocked');

function fail(error: unknown) {
  Trigger.fire('AdTracking.failed');
  if (platformName === 'android') {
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
