import type { Loaded } from '../../lib/Lib';

/** Each service loads its module when it is first used. */
export const services = {
  RouteSelector: () =>
    (require('./RouteSelector') as typeof import('./RouteSelector')).RouteSelector,
};

/** The listeners load when the app starts. */
export const listeners = {
  SetupBonus: () => (require('./SetupBonus') as typeof import('./SetupBonus')).SetupBonus,
};

declare module '../../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
