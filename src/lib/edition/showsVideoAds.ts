import { videoAds } from '../../platform/videoAds';
import { TestMode } from './TestMode';

/** Whether members watch a sponsored video before they get what it pays for. */
export const showsVideoAds = () => videoAds.isIncluded && !TestMode.testing;
