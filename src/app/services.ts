import type { Loaded } from '../lib/Lib';

/** Each service loads its module when it is first used. */
export const services = {
  Lifecycle: () => (require('./Lifecycle') as typeof import('./Lifecycle')).Lifecycle,
  LinkingHelper: () =>
    (require('./navigation/LinkingHelper') as typeof import('./navigation/LinkingHelper'))
      .LinkingHelper,
  RouteRegistry: () =>
    (require('./navigation/RouteRegistry') as typeof import('./navigation/RouteRegistry'))
      .RouteRegistry,
  Router: () => (require('./navigation/Router') as typeof import('./navigation/Router')).Router,
  TabRegistry: () =>
    (require('./navigation/TabRegistry') as typeof import('./navigation/TabRegistry')).TabRegistry,
  TileRegistry: () =>
    (require('./navigation/TileRegistry') as typeof import('./navigation/TileRegistry'))
      .TileRegistry,
};

/** These services listen to events, so they load when the app starts. */
export const listeners = {};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
