import { Dimensions, PixelRatio } from 'react-native';

export interface Screen {
  /** The size of the app's window. */
  window(): { width: number; height: number };
  pixelRatio(): number;
  /** Calls the listener each time the size of the window has changed. */
  onResize(listener: () => void): void;
}

export const screen: Screen = {
  window: () => Dimensions.get('window'),
  pixelRatio: () => PixelRatio.get(),
  onResize: (listener) => void Dimensions.addEventListener('change', listener),
};
