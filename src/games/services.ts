import type { Loaded } from '../lib/Lib';

/** Services that load their module when they are first used. */
export const services = {
  Trivia: () => require('./trivia/Trivia').Trivia as typeof import('./trivia/Trivia').Trivia,
  Battle: () => (require('./battles/Battle') as typeof import('./battles/Battle')).Battle,
};

/** Services that load at the start, because they listen to events. */
export const listeners = {};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
