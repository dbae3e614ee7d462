import { Lib } from '../../lib/Lib';
import { Store } from '../../lib/Store';
import { notifications } from '../../platform/notifications';
import type { Permission } from '../../platform/permission';

declare module '../../lib/Store' {
  interface StoredValues {
    /** What the phone said last. */
    push_permission_status: 'enabled' | 'disabled';
  }
}

/** Whether the phone shows notifications of the app. Nothing here raises its question. */
export const PushPermissions = {
  /** The phone's answer, which members also change in its settings. Each change is counted. */
  async request(): Promise<Permission> {
    const permission = await notifications.permission();
    const status = permission === 'granted' ? 'enabled' : 'disabled';
    if (Store.get('push_permission_status', Boolean) !== status) {
      Store.set('push_permission_status', status);
      Lib.Event.track(`push_permission_${status}`);
    }
    Lib.Geo.get_position();
    return permission;
  },

  /** Whether the phone would still ask its member. */
  availableToRequest: async (): Promise<boolean> => (await notifications.permission()) === 'denied',
};
