import type { Routes } from '../lib/routes';

const nativeAd = { load: () => require('./ads/NativeAd').NativeAdScreen };
const surveyHome = { load: () => require('./surveys/SurveyHome').SurveyHome };
const turnOnAdTracking = {
  load: () => require('./tracking/TurnOnAdTracking').TurnOnAdTrackingScreen,
};

export const routes = {
  ad_joe: { load: () => require('./offerwall/AdjoeView').AdjoeView },
  extended_play: { load: () => require('./offerwall/ExtendedPlay').ExtendedPlay },
  facebook_ad: nativeAd,
  facebook_ad_small: nativeAd,
  innovate: { load: () => require('./exchange/InnovateLanding').InnovateLanding },
  innovate_completion: { load: () => require('./exchange/InnovateCompletion').InnovateCompletion },
  'om_surveys/home': { load: () => require('./surveys/room/OMSurveysHome').OMSurveysHome },
  survey: surveyHome,
  takesurvey: surveyHome,
  testAds: { load: () => require('./ads/TestAds').TestAds, only: 'ad testers' },
  'turn-on-ad-tracking': turnOnAdTracking,
  request_ad_id: turnOnAdTracking,
} as const satisfies Routes;
