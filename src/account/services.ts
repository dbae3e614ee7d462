import type { Loaded } from '../lib/Lib';

/** Each loads its module when it is first used. */
export const services = {
  CheckPoints: () => (require('./CheckPoints') as typeof import('./CheckPoints')).CheckPoints,
  Member: () => (require('./Member') as typeof import('./Member')).Member,
};

/** These load at the start, because they listen from then on. */
export const listeners = {
  Program: () => (require('./Program') as typeof import('./Program')).Program,
};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
