import { BackHandler } from 'react-native';

/** Android's back button. */
export interface HardwareBack {
  /** The newest listener is asked first; true ends it there. Returns how to stop it. */
  onPress(listener: () => boolean): () => void;
}

export const hardwareBack: HardwareBack = {
  onPress(listener) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
    return () => subscription.remove();
  },
};
