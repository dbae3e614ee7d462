import type { AdvertisingId } from './advertisingId';
import { lastingId } from './lastingId';
import { simulatedPhone } from './simulatedPhone';

export const advertisingId: AdvertisingId = {
  async refresh() {
    const phone = simulatedPhone();
    const id = phone ? phone.advertisingId : lastingId('advertising');
    return { advertisingId: id, trackingEnabled: id !== undefined };
  },
  permission: async () => 'unavailable',
  requestPermission: async () => 'unavailable',
};
