import { requireOptionalNativeModule } from 'expo';
import type { UsageEvent } from './timeInFront';
import type { AppUsage } from './usageStats';

/** Our own native module, `modules/phone/`: what Android says about other apps. */
export interface PhoneModule {
  hasUsageAccess(): Promise<boolean>;
  /** Android's own sums, one for each of its periods that the time since then touches. */
  usage(interval: number, since: number, packageNames: string[]): Promise<AppUsage[]>;
  usageEvents(since: number, types: number[]): Promise<UsageEvent[]>;
  /** The package names of all apps that a member can open. */
  launchableApps(): Promise<string[]>;
  isInstalled(packageName: string): Promise<boolean>;
  /** Answers whether there was an app to open. */
  launch(packageName: string): Promise<boolean>;
  /** In bytes. */
  memory(): Promise<{ total: number; available: number }>;
}

/** Missing on iPhones. */
export const phoneModule = requireOptionalNativeModule<PhoneModule>('Phone');
