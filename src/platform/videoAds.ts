/** No network for paid videos is bound: what they would pay for is paid without one. */
export const videoAds = { isBound: false };
