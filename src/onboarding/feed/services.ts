import type { Loaded } from '../../lib/Lib';

/** Each service loads its module when it is first used. */
export const services = {
  Elite: () => (require('./Elite') as typeof import('./Elite')).Elite,
  Guide: () => (require('./steps/Guide') as typeof import('./steps/Guide')).Guide,
};

/** The listeners load when the app starts. */
export const listeners = {};

declare module '../../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
