import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as Device from 'expo-device';
import { Paths } from 'expo-file-system';
import * as SecureStore from 'expo-secure-store';
import { platformName } from './platformName';
import { randomId } from './randomId';

/** Information about the phone and the installed app. Unknown texts are empty. */
export interface DeviceInfo {
  /** The id with which the device signs in. It stays the same as long as the app is installed. */
  uniqueId(): string;
  manufacturer(): Promise<string>;
  /** The name of the phone, which its owner can choose. */
  name(): Promise<string>;
  userAgent(): Promise<string>;
  isEmulator(): Promise<boolean>;
  systemName(): string;
  systemVersion(): string;
  model(): string;
  brand(): string;
  hardwareId(): string;
  isTablet(): boolean;
  /** The size and the free space of the storage, in bytes. */
  diskSpace(): Promise<{ total: number; free: number }>;

  bundleId(): string;
  appName(): string;
  version(): string;
  buildNumber(): string;
}

export const deviceInfo: DeviceInfo = {
  uniqueId: () => (platformName === 'android' ? Application.getAndroidId() : idOfIPhone()),
  manufacturer: async () => Device.manufacturer ?? '',
  name: async () => Device.deviceName ?? '',
  userAgent: async () => (await Constants.getWebViewUserAgentAsync()) ?? '',
  isEmulator: async () => !Device.isDevice,
  systemName: () => Device.osName ?? '',
  systemVersion: () => Device.osVersion ?? '',
  model: () => Device.modelName ?? '',
  brand: () => Device.brand ?? '',
  hardwareId: () => Device.modelId ?? Device.designName ?? '',
  isTablet: () => Device.deviceType === Device.DeviceType.TABLET,
  diskSpace: async () => ({ total: Paths.totalDiskSpace, free: Paths.availableDiskSpace }),

  bundleId: () => Application.applicationId ?? '',
  appName: () => Application.applicationName ?? '',
  version: () => Application.nativeApplicationVersion ?? '',
  buildNumber: () => Application.nativeBuildVersion ?? '',
};

/** Anybody who knows the id can sign in, so it is stored as a secret. There, it survives a sign-out. */
function idOfIPhone() {
  const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };
  const known = SecureStore.getItem('device', options);
  if (known) return known;
  const id = randomId();
  SecureStore.setItem('device', id, options);
  return id;
}
