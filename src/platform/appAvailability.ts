import { phoneModule } from './phoneModule';

export interface InstalledApp {
  /** The package name, on Android. */
  packageName?: string;
  /** The App Store id, on iOS. */
  itemID?: string;
}

/** Access to other apps on this phone, by Android package name or App Store id. */
export interface AppAvailability {
  /** Calls exactly one of the two callbacks. */
  checkInstalled(app: string, onInstalled: () => void, onMissing: () => void): void;
  /** The same check, made by trying to open the app. */
  checkInstalledByOpening(app: string, onInstalled: () => void, onMissing: () => void): void;
  launchApp(app: string, onSuccess: () => void, onFailure: (error: unknown) => void): void;
  listApps(callback: (apps: InstalledApp[]) => void): void;
}

/** iPhones give no access to other apps: every app counts as missing, and none opens. */
export const AppAvailability: AppAvailability = {
  async checkInstalled(app, onInstalled, onMissing) {
    const isInstalled = await phoneModule?.isInstalled(app).catch(() => false);
    if (isInstalled) onInstalled();
    else onMissing();
  },

  checkInstalledByOpening(app, onInstalled, onMissing) {
    AppAvailability.launchApp(app, onInstalled, onMissing);
  },

  async launchApp(app, onSuccess, onFailure) {
    const hasOpened = await phoneModule?.launch(app).catch(() => false);
    if (hasOpened) onSuccess();
    else onFailure(new Error('The app did not open'));
  },

  async listApps(callback) {
    const names = await phoneModule?.launchableApps().catch(() => []);
    callback((names ?? []).map((packageName) => ({ packageName })));
  },
};
