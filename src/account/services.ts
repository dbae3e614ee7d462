import type { Loaded } from '../lib/Lib';

/** Each service loads its module when it is first used. */
export const services = {
  CheckPoints: () => (require('./CheckPoints') as typeof import('./CheckPoints')).CheckPoints,
  Member: () => (require('./Member') as typeof import('./Member')).Member,
};

/** The listeners load when the app starts. */
export const listeners = {
  Program: () => (require('./Program') as typeof import('./Program')).Program,
};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
