import { Lib } from '../../lib/Lib';
import { Store } from '../../lib/Store';
import { Trigger } from '../../lib/Trigger';
import { notifications } from '../../platform/notifications';

declare module '../../lib/Store' {
  interface StoredValues {
    /** A member of this phone declined notifications, so the setup doesn't offer them again. */
    skippedPushPermissions: boolean;
  }
}

/** The state of the setup's step for notifications. */
export const Push = {
  /** Whether the step should be shown. */
  eligibleToRequest: false,
  /** Whether the step was shown at any time in this run, so that the next step can lead back to it. */
  eligibleThisSession: false,
  /** The member declined, or the phone no longer shows its prompt. */
  deniedPermissions: false,

  /** Updates whether the step should be shown. */
  async availableToRequest(): Promise<void> {
    const canAsk = await Lib.PushPermissions.availableToRequest();
    Push.eligibleToRequest = canAsk && !Store.get('skippedPushPermissions', false);
    Push.eligibleThisSession ||= Push.eligibleToRequest;
  },

  /** Reads the permission without a prompt. Returns whether notifications are allowed. */
  async requestPermission(): Promise<boolean> {
    const permission = await Lib.PushPermissions.request();
    const isAllowed = permission === 'granted';
    Push.deniedPermissions = !isAllowed && (Push.deniedPermissions || permission !== 'denied');
    return isAllowed;
  },

  /** Shows the phone's prompt. Returns whether notifications are allowed. */
  async ask(): Promise<boolean> {
    await notifications.requestPermission();
    const isAllowed = await Push.requestPermission();
    if (!isAllowed) {
      Push.deniedPermissions = true;
      Push.skip();
    }
    await Push.availableToRequest();
    return isAllowed;
  },

  skip() {
    Push.eligibleToRequest = false;
    Store.set('skippedPushPermissions', true);
  },

  /** Notices changes that members make in the phone's settings. */
  onMemberChange() {
    if (Lib.Build.isAndroid() && Lib.Member.loggedIn()) Push.requestPermission();
  },

  checkIOSPushPermissions() {
    const hasApps = Lib.Orbexa.Network.getInstalledApps().length > 0;
    if (Lib.Build.isIOS() && hasApps) Push.requestPermission();
  },
};

Trigger.once('App.init', 'Push.availableToRequest', () => {
  Push.availableToRequest();
});
Trigger.on(['Member.set', 'App.resume'], 'Push.onMemberChange', Push.onMemberChange);
