import type { Loaded } from '../lib/Lib';

/** Each service loads its module when it is first used. */
export const services = {
  ArrowGuide: () => (require('./ArrowGuide') as typeof import('./ArrowGuide')).ArrowGuide,
  Modals: () => (require('./Modals') as typeof import('./Modals')).Modals,
};

/** These services listen to events, so they load when the app starts. */
export const listeners = {};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
