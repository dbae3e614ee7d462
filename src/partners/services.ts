import type { Loaded } from '../lib/Lib';

/** Each service loads its module when it is first used. */
export const services = {
  AdIdAd: () => (require('./tracking/AdIdAd') as typeof import('./tracking/AdIdAd')).AdIdAd,
  AdMediator: () => (require('./ads/AdMediator') as typeof import('./ads/AdMediator')).AdMediator,
  Adjoe: () => (require('./offerwall/Adjoe') as typeof import('./offerwall/Adjoe')).Adjoe,
  InMarketManager: () =>
    (require('./InMarketManager') as typeof import('./InMarketManager')).InMarketManager,
  OMSurveys: () =>
    (require('./surveys/feed/OMSurveys') as typeof import('./surveys/feed/OMSurveys')).OMSurveys,
  Survey: () => (require('./surveys/Survey') as typeof import('./surveys/Survey')).Survey,
  TakeSurveyTile: () =>
    (require('./surveys/TakeSurveyTile') as typeof import('./surveys/TakeSurveyTile'))
      .TakeSurveyTile,
  TurnOnAdTracking: () =>
    (require('./tracking/TurnOnAdTracking') as typeof import('./tracking/TurnOnAdTracking'))
      .TurnOnAdTracking,
};

/** These services listen to events, so they load when the app starts. */
export const listeners = {
  SurveyExchange: () =>
    (require('./exchange/SurveyExchange') as typeof import('./exchange/SurveyExchange'))
      .SurveyExchange,
};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
