import type { Routes, RoutesToCome } from '../lib/routes';

const surveyHome = { load: () => require('./surveys/SurveyHome').SurveyHome };
const turnOnAdTracking = {
  load: () => require('./tracking/TurnOnAdTracking').TurnOnAdTrackingScreen,
};

export const routes = {
  'om_surveys/home': { load: () => require('./surveys/room/OMSurveysHome').OMSurveysHome },
  survey: surveyHome,
  takesurvey: surveyHome,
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
  innovate: {},
  innovate_completion: {},
} as const satisfies RoutesToCome;
