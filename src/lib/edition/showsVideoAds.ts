import { videoAds } from '../../platform/videoAds';
import { TestMode } from './TestMode';

/** Whether a sponsored video comes before what it pays for. Otherwise that happens at once. */
export const showsVideoAds = () => videoAds.isBound && !TestMode.testing;
