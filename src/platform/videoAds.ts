/** This build includes no network for paid videos. Rewards that would need a video are paid without one. */
export const videoAds = { isIncluded: false };
