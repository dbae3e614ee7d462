import { Lib } from '../../lib/Lib';
import { Store } from '../../lib/Store';
import { notifications } from '../../platform/notifications';
import type { Permission } from '../../platform/permission';

declare module '../../lib/Store' {
  interface StoredValues {
    /** The last known permission. */
    push_permission_status: 'enabled' | 'disabled';
  }
}

/** The permission for notifications. Nothing here shows the phone's prompt. */
export const PushPermissions = {
  /** Reads the permission, which members can also change in the phone's settings. Each change is tracked. */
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

  /** Whether the phone would still show its prompt. */
  availableToRequest: async (): Promise<boolean> => (await notifications.permission()) === 'denied',
};
