import { type Routes, toCome } from '../lib/routes';

export const routes = {
  ad_joe: toCome,
  extended_play: toCome,
  request_ad_id: toCome,
  'turn-on-ad-tracking': toCome,
  facebook_ad_small: toCome,
  facebook_ad: toCome,
  testAds: { only: 'ad testers' },
  'om_surveys/home': toCome,
  innovate: toCome,
  innovate_completion: toCome,
  survey: toCome,
  takesurvey: toCome,
} satisfies Routes;
