import Constants from 'expo-constants';
import type { DeviceInfo } from './deviceInfo';
import { lastingId } from './lastingId';
import { simulatedPhone } from './simulatedPhone';

/** The simulated phone is a generic Android phone. */
export const deviceInfo: DeviceInfo = {
  uniqueId: () => simulatedPhone()?.deviceId ?? lastingId('device'),
  manufacturer: async () => 'Simulated',
  name: async () => 'Simulated phone',
  userAgent: async () => navigator.userAgent,
  isEmulator: async () => false,
  systemName: () => 'Android',
  systemVersion: () => '14',
  model: () => 'Simulated phone',
  brand: () => 'Simulated',
  hardwareId: () => 'simulated',
  isTablet: () => false,
  async diskSpace() {
    const { quota = 0, usage = 0 } = (await navigator.storage?.estimate()) ?? {};
    return { total: quota, free: quota - usage };
  },

  bundleId: () => window.location.hostname,
  appName: () => Constants.expoConfig?.name ?? '',
  version: () => Constants.expoConfig?.version ?? '',
  buildNumber: () => '1',
};
