import { Dimensions, PixelRatio } from 'react-native';

export interface Screen {
  /** The size of the app's window. */
  window(): { width: number; height: number };
  pixelRatio(): number;
}

export const screen: Screen = {
  window: () => Dimensions.get('window'),
  pixelRatio: () => PixelRatio.get(),
};
