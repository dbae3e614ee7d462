import type { RouteObject } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { Store } from '../lib/Store';
import { Trigger } from '../lib/Trigger';
import { liveUpdate } from '../platform/liveUpdate';
import { isSameRoute } from './navigation/isSameRoute';

declare module '../lib/Store' {
  interface StoredValues {
    /** The screen that was open when the app restarted itself. Only the next start can read it. */
    'App.restart': RouteObject;
  }
}

/** The screen that was open before the app restarted itself. It has no name after any other start. */
let lastScreen = Store.get('App.restart', { name: '' });
Store.rm('App.restart');

/**
 * Whether the member had left the screen of the link that started the app before the app restarted itself. The phone
 * still names this link.
 */
export const wasLeft = (linkedScreen: RouteObject) =>
  lastScreen.name !== '' && !isSameRoute(lastScreen, linkedScreen);

/** Restarts the app while the member is using it. */
export function restart() {
  // Before the home is there, no link was followed, and the use of another app was not counted.
  if (Trigger.fired['Home.mounted']) {
    const { getCurrentRoute, getNavStack } = Lib.Router;
    lastScreen = { name: getCurrentRoute(), params: getNavStack().at(-1)?.params };
    // Otherwise, the time in our app would count as use of the app that the member has just installed.
    Store.set('App.paused_at', Date.now());
  }
  Store.set('App.restart', lastScreen);
  liveUpdate.restart();
}
