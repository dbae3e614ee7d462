import type { Loaded } from '../lib/Lib';

/** Each loads its module when it is first used. */
export const services = {
  SportsData: () => (require('./SportsData') as typeof import('./SportsData')).SportsData,
  SportsDataV2: () => (require('./SportsDataV2') as typeof import('./SportsDataV2')).SportsDataV2,
  Subscription: () => (require('./Subscription') as typeof import('./Subscription')).Subscription,
};

/** These load at the start, because they listen from then on. */
export const listeners = {
  TeamColors: () => (require('./TeamColors') as typeof import('./TeamColors')).TeamColors,
};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
