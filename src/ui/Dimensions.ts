import { screen } from '../platform/screen';

const { width, height } = screen.window();

/** The size of the app's window at the start. The layout doesn't follow later changes. */
export const Dimensions = {
  SCREEN_WIDTH: width,
  SCREEN_HEIGHT: height,
  SCREEN_SIZE: height < 620 ? 'small' : 'medium',
  ASPECT_RATIO: width / height,
} as const;
