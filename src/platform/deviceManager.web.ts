import { deviceInfo } from './deviceInfo';
import type { DeviceManagerAndroid as Contract } from './deviceManager';

export const DeviceManagerAndroid: Contract = {
  repairDeviceUuid: (callback) => callback(deviceInfo.uniqueId()),
  // Typical values of current phones.
  getMemoryInfo: (callback) => callback({ total: 8 * 2 ** 30, available: 4 * 2 ** 30 }),
};
