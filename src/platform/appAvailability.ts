import { getApplicationIconAsync, openApplication } from 'expo-intent-launcher';

export interface InstalledApp {
  /** On Android. */
  packageName?: string;
  /** On iOS: the App Store id. */
  itemID?: string;
}

/** Other apps on this phone, by Android package name or App Store id. */
export interface AppAvailability {
  /** Calls exactly one of the two. */
  checkInstalled(app: string, onInstalled: () => void, onMissing: () => void): void;
  /** The same test, made by trying to open the app. */
  checkInstalledByOpening(app: string, onInstalled: () => void, onMissing: () => void): void;
  launchApp(app: string, onSuccess: () => void, onFailure: (error: unknown) => void): void;
  listApps(callback: (apps: InstalledApp[]) => void): void;
}

/** An iPhone does not tell about other apps: there none is installed and none opens. */
export const AppAvailability: AppAvailability = {
  checkInstalled(app, onInstalled, onMissing) {
    // Only an installed app has an icon.
    getApplicationIconAsync(app).then(() => onInstalled(), onMissing);
  },

  checkInstalledByOpening(app, onInstalled, onMissing) {
    AppAvailability.launchApp(app, onInstalled, onMissing);
  },

  launchApp(app, onSuccess, onFailure) {
    try {
      openApplication(app);
    } catch (error) {
      onFailure(error);
      return;
    }
    onSuccess();
  },

  // Needs a native module of our own; until then single apps can be asked for.
  listApps: (callback) => callback([]),
};
