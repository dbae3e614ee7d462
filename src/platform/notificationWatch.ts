import * as Notifications from 'expo-notifications';
import { platformName } from './platformName';

export interface NotificationNews {
  onToken(token: string): void;
  /** `isRemote` is true for push messages. */
  onReceived(body: string | null, isRemote: boolean): void;
}

/**
 * Reports each notification that arrives on an iPhone while the app is open. Returns a function that stops
 * it.
 */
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
