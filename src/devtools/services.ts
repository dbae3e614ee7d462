import type { Loaded } from '../lib/Lib';

/** Each service loads its module when it is first used. */
export const services = {
  Persona: () => (require('./persona/Persona') as typeof import('./persona/Persona')).Persona,
  DevHeader: () => (require('./DevHeader') as typeof import('./DevHeader')).DevHeader,
};

/** These services listen to events, so they load when the app starts. */
export const listeners = {};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
