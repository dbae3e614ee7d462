import { deviceInfo } from './deviceInfo';
import { phoneModule } from './phoneModule';

/** In bytes. */
export interface MemoryInfo {
  total?: number;
  /** Missing where the phone does not tell. */
  available?: number;
}

export interface DeviceManagerAndroid {
  /** Makes sure that the phone has its id, and calls back with it. */
  repairDeviceUuid(callback: (id: string) => void): void;
  getMemoryInfo(callback: (memory: MemoryInfo) => void): void;
}

export const DeviceManagerAndroid: DeviceManagerAndroid = {
  repairDeviceUuid: (callback) => callback(deviceInfo.uniqueId()),
  async getMemoryInfo(callback) {
    callback((await phoneModule?.memory().catch(() => undefined)) ?? {});
  },
};
