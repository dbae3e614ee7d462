import { BackHandler } from 'react-native';

/** Android's back button. */
export interface HardwareBack {
  /**
   * Calls the newest listener first. If it returns true, the others aren't called. Returns a function that
   * unsubscribes it.
   */
  onPress(listener: () => boolean): () => void;
}

export const hardwareBack: HardwareBack = {
  onPress(listener) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
    return () => subscription.remove();
  },
};
