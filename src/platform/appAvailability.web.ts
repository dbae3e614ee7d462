import type { AppAvailability as Contract } from './appAvailability';
import { simulatedPhone } from './simulatedPhone';

const installedApps = () => simulatedPhone()?.installedApps() ?? [];

export const AppAvailability: Contract = {
  checkInstalled(app, onInstalled, onMissing) {
    if (installedApps().includes(app)) onInstalled();
    else onMissing();
  },

  checkInstalledByOpening(app, onInstalled, onMissing) {
    AppAvailability.launchApp(app, onInstalled, onMissing);
  },

  launchApp(app, onSuccess, onFailure) {
    if (installedApps().includes(app)) {
      simulatedPhone()?.launch(app);
      onSuccess();
    } else {
      onFailure(new Error('The app is not installed'));
    }
  },

  listApps: (callback) => callback(installedApps().map((packageName) => ({ packageName }))),
};
