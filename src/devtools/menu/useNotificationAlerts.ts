import { useEffect } from 'react';
import { Lib } from '../../lib/Lib';
import { watchNotifications } from '../../platform/notificationWatch';

/** Says what an iPhone tells about notifications, as long as the menu is open. */
export const useNotificationAlerts = () =>
  useEffect(
    () =>
      watchNotifications({
        onToken: (token) =>
          Lib.Modals.alert(`Device Token: ${token}`, 'Registered For Remote Push'),
        onReceived: (body, isRemote) =>
          Lib.Modals.alert(
            `Alert message: ${body}`,
            isRemote ? 'Push Notification Received' : 'Local Notification Received',
          ),
      }),
    [],
  );
