import { AppState } from 'react-native';

export interface AppStateFacility {
  /** "active", "background", or "inactive" on the way there on an iPhone. */
  current(): string;
  /** Calls back with each new state; returns how to stop it. */
  onChange(listener: (state: string) => void): () => void;
}

export const appState: AppStateFacility = {
  current: () => AppState.currentState ?? '',
  onChange(listener) {
    const subscription = AppState.addEventListener('change', listener);
    return () => subscription.remove();
  },
};
