import type { Intents } from './intents';
import { simulatedPhone } from './simulatedPhone';

export const intents: Intents = {
  start: (action) => simulatedPhone()?.openSettings(action),
  openAppSettings: () => intents.start('android.settings.APPLICATION_DETAILS_SETTINGS'),
};
