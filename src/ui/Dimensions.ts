import { screen } from '../platform/screen';

const { width, height } = screen.window();

/** The app's window as it was at the start; nothing is laid out anew when it changes. */
export const Dimensions = {
  SCREEN_WIDTH: width,
  SCREEN_HEIGHT: height,
  SCREEN_SIZE: height < 620 ? 'small' : 'medium',
  ASPECT_RATIO: width / height,
} as const;
