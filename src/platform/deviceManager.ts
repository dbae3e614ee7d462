import { deviceInfo } from './deviceInfo';
import { phoneModule } from './phoneModule';

/** The phone's memory in bytes. */
export interface MemoryInfo {
  total?: number;
  /** Undefined if the phone doesn't report it. */
  available?: number;
}

export interface DeviceManagerAndroid {
  /** Makes sure that the phone has its id, and passes it to the callback. */
  repairDeviceUuid(callback: (id: string) => void): void;
  getMemoryInfo(callback: (memory: MemoryInfo) => void): void;
}

export const DeviceManagerAndroid: DeviceManagerAndroid = {
  repairDeviceUuid: (callback) => callback(deviceInfo.uniqueId()),
  async getMemoryInfo(callback) {
    callback((await phoneModule?.memory().catch(() => undefined)) ?? {});
  },
};
