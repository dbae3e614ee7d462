import type { Loaded } from '../lib/Lib';

/** Services that load their module when they are first used. */
export const services = {
  Content: () => (require('./content/Content') as typeof import('./content/Content')).Content,
};

/** Services that load at the start, because they listen to events. */
export const listeners = {
  TestAppMove: () => (require('./TestAppMove') as typeof import('./TestAppMove')).TestAppMove,
};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
