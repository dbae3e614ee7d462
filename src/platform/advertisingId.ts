import * as Tracking from 'expo-tracking-transparency';
import { type Permission, toPermission } from './permission';
import { platformName } from './platformName';

export interface TrackingInfo {
  /** Undefined while the member limits ad tracking. */
  advertisingId?: string;
  trackingEnabled: boolean;
}

export interface AdvertisingId {
  /** Reads the advertising id. Rejects on phones without one, such as those without Play Services. */
  refresh(): Promise<TrackingInfo>;
  /** The tracking permission of an iPhone. Android has none: "unavailable". */
  permission(): Promise<Permission>;
  requestPermission(): Promise<Permission>;
}

const isIOS = platformName === 'ios';

export const advertisingId: AdvertisingId = {
  async refresh() {
    const id = Tracking.getAdvertisingId() ?? undefined;
    return { advertisingId: id, trackingEnabled: id !== undefined };
  },

  permission: async () =>
    isIOS ? toPermission(await Tracking.getTrackingPermissionsAsync()) : 'unavailable',
  requestPermission: async () =>
    isIOS ? toPermission(await Tracking.requestTrackingPermissionsAsync()) : 'unavailable',
};
