import { intents } from './intents';

export interface AppUsage {
  packageName: string;
  /** Milliseconds. */
  totalTimeInForeground: number;
}

/** How long other apps were used, which Android tells once the member allows it. */
export interface UsageStats {
  /** Whether this phone counts use at all. */
  isSupported(): boolean;
  /** True while access is still to be asked for; false also on a phone that counts no usage. */
  needPermission(): Promise<boolean>;
  /** Opens the system's page where the member allows it. */
  grantPermission(): void;
  /** From a number of days ago until now (0: today). An app may have several entries. */
  usage(days: number, packageNames: string[]): Promise<AppUsage[]>;
}

/** Reading usage needs a native module of our own; until then no phone counts any. */
export const usageStats: UsageStats = {
  isSupported: () => false,
  needPermission: async () => false,
  grantPermission: () => intents.start('android.settings.USAGE_ACCESS_SETTINGS'),
  usage: async () => [],
};
