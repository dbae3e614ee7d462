import type { Routes, RoutesToCome } from '../lib/routes';

const turnOnAdTracking = {
  load: () => require('./tracking/TurnOnAdTracking').TurnOnAdTrackingScreen,
};

export const routes = {
  'turn-on-ad-tracking': turnOnAdTracking,
  request_ad_id: turnOnAdTracking,
} as const satisfies Routes;

/** Screens that are opened already and still to be built: until then a plain page shows. */
export const toCome = {
  ad_joe: {},
  extended_play: {},
  facebook_ad_small: {},
  facebook_ad: {},
  testAds: { only: 'ad testers' },
  'om_surveys/home': {},
  innovate: {},
  innovate_completion: {},
  survey: {},
  takesurvey: {},
} as const satisfies RoutesToCome;
