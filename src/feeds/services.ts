import type { Loaded } from '../lib/Lib';

/** Each loads its module when it is first used. */
export const services = {
  Content: () => (require('./content/Content') as typeof import('./content/Content')).Content,
};

/** These load at the start, because they listen from then on. */
export const listeners = {
  TestAppMove: () => (require('./TestAppMove') as typeof import('./TestAppMove')).TestAppMove,
};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
