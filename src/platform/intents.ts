import { startActivityAsync } from 'expo-intent-launcher';
import { Linking } from 'react-native';

/** The pages of the system's settings. */
export interface Intents {
  /** Starts an Android activity by its action. It does nothing on iOS. */
  start(action: string): void;
  /** Opens this app's page in the system's settings. */
  openAppSettings(): void;
}

// On a phone without that page, nothing happens.
const ignore = () => {};

export const intents: Intents = {
  start: (action) => {
    startActivityAsync(action).catch(ignore);
  },
  openAppSettings: () => {
    Linking.openSettings().catch(ignore);
  },
};
