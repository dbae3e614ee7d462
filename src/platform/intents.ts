import { startActivityAsync } from 'expo-intent-launcher';
import { Linking } from 'react-native';

/** Pages of the phone itself. */
export interface Intents {
  /** Starts an Android activity by its action; elsewhere nothing happens. */
  start(action: string): void;
  /** Opens this app's page in the system's settings. */
  openAppSettings(): void;
}

// A phone without that page stays where it is.
const ignore = () => {};

export const intents: Intents = {
  start: (action) => {
    startActivityAsync(action).catch(ignore);
  },
  openAppSettings: () => {
    Linking.openSettings().catch(ignore);
  },
};
