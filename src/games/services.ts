import type { Loaded } from '../lib/Lib';

/** Each loads its module when it is first used. */
export const services = {
  Trivia: () => require('./trivia/Trivia').Trivia as typeof import('./trivia/Trivia').Trivia,
  Battle: () => (require('./battles/Battle') as typeof import('./battles/Battle')).Battle,
};

/** These load at the start, because they listen from then on. */
export const listeners = {};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
