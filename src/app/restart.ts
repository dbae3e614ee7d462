import { Lib } from '../lib/Lib';
import { Store } from '../lib/Store';
import { Trigger } from '../lib/Trigger';
import { liveUpdate } from '../platform/liveUpdate';

declare module '../lib/Store' {
  interface StoredValues {
    /** The screen that was open when the app restarted itself. Only the next start can read it. */
    'App.restart': string;
  }
}

/** The screen that was open before the app restarted itself. Empty after any other start. */
let lastScreen = Store.get('App.restart', '');
Store.rm('App.restart');

/**
 * Whether the member had left the screen of the link that started the app before the app restarted itself. The phone
 * still names this link.
 */
export const wasLeft = (linkedScreen: string) => lastScreen !== '' && lastScreen !== linkedScreen;

/** Restarts the app while the member is using it. */
export function restart() {
  // Before the home is there, no link was followed, and the use of another app was not counted.
  if (Trigger.fired['Home.mounted']) {
    lastScreen = Lib.Router.getCurrentRoute();
    // Otherwise, the time in our app would count as use of the app that the member has just installed.
    Store.set('App.paused_at', Date.now());
  }
  Store.set('App.restart', lastScreen);
  liveUpdate.restart();
}
