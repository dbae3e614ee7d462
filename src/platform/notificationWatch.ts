import * as Notifications from 'expo-notifications';
import { platformName } from './platformName';

export interface NotificationNews {
  onToken(token: string): void;
  /** `isRemote`: it came from a server. */
  onReceived(body: string | null, isRemote: boolean): void;
}

/** Hears of each notification on an iPhone while the app is open; returns how to stop it. */
export function watchNotifications({ onToken, onReceived }: NotificationNews): () => void {
  if (platformName !== 'ios') return () => {};
  const watches = [
    Notifications.addPushTokenListener(({ data }) => onToken(String(data))),
    Notifications.addNotificationReceivedListener(({ request: { content, trigger } }) =>
      onReceived(content.body, trigger !== null && 'type' in trigger && trigger.type === 'push'),
    ),
  ];
  return () => {
    for (const watch of watches) watch.remove();
  };
}
