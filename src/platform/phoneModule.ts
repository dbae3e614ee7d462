import { requireOptionalNativeModule } from 'expo';
import type { UsageEvent } from './timeInFront';
import type { AppUsage } from './usageStats';

/** Our own native module in `modules/phone/`, which reads information about other apps on Android. */
export interface PhoneModule {
  hasUsageAccess(): Promise<boolean>;
  /** Returns Android's own totals for each of its periods since then. */
  usage(interval: number, since: number, packageNames: string[]): Promise<AppUsage[]>;
  usageEvents(since: number, types: number[]): Promise<UsageEvent[]>;
  /** Returns the package names of all apps that a member can open. */
  launchableApps(): Promise<string[]>;
  isInstalled(packageName: string): Promise<boolean>;
  /** Opens an app. Returns false if it isn't installed. */
  launch(packageName: string): Promise<boolean>;
  /** Returns the phone's memory in bytes. */
  memory(): Promise<{ total: number; available: number }>;
}

/** Null on iPhones. */
export const phoneModule = requireOptionalNativeModule<PhoneModule>('Phone');
