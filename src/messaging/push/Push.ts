import { Lib } from '../../lib/Lib';
import { Store } from '../../lib/Store';
import { Trigger } from '../../lib/Trigger';
import { notifications } from '../../platform/notifications';

declare module '../../lib/Store' {
  interface StoredValues {
    /** A member of this phone wants no notifications: the setup offers them no more. */
    skippedPushPermissions: boolean;
  }
}

/** What the setup knows about notifications when it offers them. */
export const Push = {
  /** The step for them is due. */
  eligibleToRequest: false,
  /** It was due at some time in this run: then it lies behind the next step. */
  eligibleThisSession: false,
  /** The member has said no, or the phone asks no more. */
  deniedPermissions: false,

  /** Finds out whether the step is due. */
  async availableToRequest(): Promise<void> {
    const canAsk = await Lib.PushPermissions.availableToRequest();
    Push.eligibleToRequest = canAsk && !Store.get('skippedPushPermissions', false);
    Push.eligibleThisSession ||= Push.eligibleToRequest;
  },

  /** Reads the phone's answer. Tells whether notifications are allowed. */
  async requestPermission(): Promise<boolean> {
    const permission = await Lib.PushPermissions.request();
    const isAllowed = permission === 'granted';
    Push.deniedPermissions = !isAllowed && (Push.deniedPermissions || permission !== 'denied');
    return isAllowed;
  },

  /** Raises the phone's question, for the member who has just pressed the button for it. */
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

  /** Follows what members change in the phone's settings. */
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
