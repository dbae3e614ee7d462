import type { Loaded } from './Lib';

/** These services load when they are first used. */
export const services = {
  AppVersionHelper: () =>
    (require('./phone/AppVersionHelper') as typeof import('./phone/AppVersionHelper'))
      .AppVersionHelper,
  Badges: () => (require('./Badges') as typeof import('./Badges')).Badges,
  Build: () => (require('./edition/Build') as typeof import('./edition/Build')).Build,
  Config: () => (require('./edition/Config') as typeof import('./edition/Config')).Config,
  Developer: () =>
    (require('./edition/Developer') as typeof import('./edition/Developer')).Developer,
  Feature: () => (require('./edition/Feature') as typeof import('./edition/Feature')).Feature,
  Feed: () => (require('./edition/Feed') as typeof import('./edition/Feed')).Feed,
  Geo: () => (require('./phone/Geo') as typeof import('./phone/Geo')).Geo,
  Mentorix: () => (require('./edition/Mentorix') as typeof import('./edition/Mentorix')).Mentorix,
  Remote: () => (require('./server/Remote') as typeof import('./server/Remote')).Remote,
};

/** These services load at the start, because they listen to events from then on. */
export const listeners = {
  AdTracking: () =>
    (require('./tracking/AdTracking') as typeof import('./tracking/AdTracking')).AdTracking,
  AppsFlyer: () =>
    (require('./tracking/AppsFlyer') as typeof import('./tracking/AppsFlyer')).AppsFlyer,
  Device: () => (require('./phone/Device') as typeof import('./phone/Device')).Device,
  Event: () => (require('./tracking/Event') as typeof import('./tracking/Event')).Event,
  FullStory: () =>
    (require('./tracking/FullStory') as typeof import('./tracking/FullStory')).FullStory,
  JWT: () => (require('./server/JWT') as typeof import('./server/JWT')).JWT,
  Network: () => (require('./phone/Network') as typeof import('./phone/Network')).Network,
  OmEvent: () => (require('./tracking/OmEvent') as typeof import('./tracking/OmEvent')).OmEvent,
  // This service checks at the start whether the store can show its rating dialog.
  Rating: () => (require('./phone/Rating') as typeof import('./phone/Rating')).Rating,
  Targeting: () =>
    (require('./tracking/Targeting') as typeof import('./tracking/Targeting')).Targeting,
};

declare module './Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
