import { useEffect } from 'react';
import { Lib } from '../../lib/Lib';
import { watchNotifications } from '../../platform/notificationWatch';

/** While the menu is open, shows an alert for each notification event of an iPhone. */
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
