import type { Loaded } from '../lib/Lib';

/** Services that load their module when they are first used. */
export const services = {
  SportsData: () => (require('./SportsData') as typeof import('./SportsData')).SportsData,
  SportsDataV2: () => (require('./SportsDataV2') as typeof import('./SportsDataV2')).SportsDataV2,
  Subscription: () => (require('./Subscription') as typeof import('./Subscription')).Subscription,
};

/** Services that load at the start, because they listen to events. */
export const listeners = {
  TeamColors: () => (require('./TeamColors') as typeof import('./TeamColors')).TeamColors,
};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
