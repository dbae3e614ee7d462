/*
 * Lists the loaders of the messaging services in two groups: those that can wait for their first
 * use, and those that must be there from the start to hear events. Both groups are merged into the
 * type of Lib, through which the rest of the app reaches them.
 */
import type { Loaded } from '../lib/Lib';

/** Each service loads its module when it is first used. */
export const services = {
  // The typeof import only supplies the type, as require alone would return any. It loads nothing
  // by itself.
  DozovErir: () => (require('./videos/DozovErir') as typeof import('./videos/DozovErir')).DozovErir,
  DozovErirManager: () =>
    (require('./videos/DozovErirManager') as typeof import('./videos/DozovErirManager'))
      .DozovErirManager,
  MessageDetail: () =>
    (require('./MessageDetail') as typeof import('./MessageDetail')).MessageDetail,
  MessagesSettings: () =>
    (require('./MessagesSettings') as typeof import('./MessagesSettings')).MessagesSettings,
  PushPermissions: () =>
    (require('./push/PushPermissions') as typeof import('./push/PushPermissions')).PushPermissions,
  Social: () => (require('./friends/Social') as typeof import('./friends/Social')).Social,
  SupportButton: () =>
    (require('./support/SupportButton') as typeof import('./support/SupportButton')).SupportButton,
};

/** These services listen to events, so they load when the app starts. */
export const listeners = {
  // Modules such as Messaging, Push and Zendesk add their listeners while they load, so events
  // fired earlier would pass them by.
  Message: () => (require('./Message') as typeof import('./Message')).Message,
  Messaging: () => (require('./push/Messaging') as typeof import('./push/Messaging')).Messaging,
  Push: () => (require('./push/Push') as typeof import('./push/Push')).Push,
  Pusher: () => (require('./Pusher') as typeof import('./Pusher')).Pusher,
  Zendesk: () => (require('./support/Zendesk') as typeof import('./support/Zendesk')).Zendesk,
  Recruit: () => (require('./friends/Recruit') as typeof import('./friends/Recruit')).Recruit,
};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
