import type { Routes, RoutesToCome } from '../lib/routes';

export const routes = {} as const satisfies Routes;

/** Screens that are opened already and still to be built: until then a plain page shows. */
export const toCome = {
  ad_joe: {},
  extended_play: {},
  request_ad_id: {},
  'turn-on-ad-tracking': {},
  facebook_ad_small: {},
  facebook_ad: {},
  testAds: { only: 'ad testers' },
  'om_surveys/home': {},
  innovate: {},
  innovate_completion: {},
  survey: {},
  takesurvey: {},
} as const satisfies RoutesToCome;
