import type { Loaded } from './Lib';

/** Each loads its module when it is first used. */
export const services = {
  AppVersionHelper: () =>
    (require('./AppVersionHelper') as typeof import('./AppVersionHelper')).AppVersionHelper,
  Badges: () => (require('./Badges') as typeof import('./Badges')).Badges,
  Build: () => (require('./Build') as typeof import('./Build')).Build,
  Config: () => (require('./Config') as typeof import('./Config')).Config,
  Developer: () => (require('./Developer') as typeof import('./Developer')).Developer,
  Event: () => (require('./Event') as typeof import('./Event')).Event,
  Feature: () => (require('./Feature') as typeof import('./Feature')).Feature,
  Feed: () => (require('./Feed') as typeof import('./Feed')).Feed,
  Geo: () => (require('./Geo') as typeof import('./Geo')).Geo,
  Mentorix: () => (require('./Mentorix') as typeof import('./Mentorix')).Mentorix,
  Remote: () => (require('./Remote') as typeof import('./Remote')).Remote,
  Targeting: () => (require('./Targeting') as typeof import('./Targeting')).Targeting,
};

/** These load at the start, because they listen from then on. */
export const listeners = {
  AdTracking: () => (require('./AdTracking') as typeof import('./AdTracking')).AdTracking,
  AppsFlyer: () => (require('./AppsFlyer') as typeof import('./AppsFlyer')).AppsFlyer,
  Device: () => (require('./Device') as typeof import('./Device')).Device,
  FullStory: () => (require('./FullStory') as typeof import('./FullStory')).FullStory,
  JWT: () => (require('./JWT') as typeof import('./JWT')).JWT,
  Network: () => (require('./Network') as typeof import('./Network')).Network,
  OmEvent: () => (require('./OmEvent') as typeof import('./OmEvent')).OmEvent,
  // It asks the phone whether the store can show its dialog.
  Rating: () => (require('./Rating') as typeof import('./Rating')).Rating,
};

declare module './Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
