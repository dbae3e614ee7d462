import { AppState } from 'react-native';

export interface AppStateFacility {
  /** "active" or "background". An iPhone is "inactive" on the way between them. */
  current(): string;
  /** Calls the listener with each new state. Returns a function that unsubscribes it. */
  onChange(listener: (state: string) => void): () => void;
}

export const appState: AppStateFacility = {
  current: () => AppState.currentState ?? '',
  onChange(listener) {
    const subscription = AppState.addEventListener('change', listener);
    return () => subscription.remove();
  },
};
