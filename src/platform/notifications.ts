import * as Notifications from 'expo-notifications';
import { type Permission, toPermission } from './permission';

export interface NotificationPress {
  notificationId: string;
  /** Which of the notification's actions, such as "mark-as-read". */
  actionId: string;
}

/** Notifications that the app itself has shown. */
export interface LocalNotifications {
  /** Calls back when an action is pressed; returns how to stop it. */
  onPress(listener: (press: NotificationPress) => void): () => void;
  /** The title of the notification that opened the app, once; null when none did. */
  takePressed(): string | null;
  cancel(id: string): Promise<void>;
  cancelAll(): Promise<void>;
  /** The number on the app's icon. */
  setIconBadge(count: number): void;
  /** Whether the phone shows what the app has to tell. */
  permission(): Promise<Permission>;
  /** Raises the system's prompt. */
  requestPermission(): Promise<Permission>;
}

// Nothing is shown where nothing can be taken away.
const ignore = () => {};

export const notifications: LocalNotifications = {
  onPress(listener) {
    const subscription = Notifications.addNotificationResponseReceivedListener((response) =>
      listener({
        notificationId: response.notification.request.identifier,
        actionId: response.actionIdentifier,
      }),
    );
    return () => subscription.remove();
  },
  takePressed() {
    const pressed = Notifications.getLastNotificationResponse();
    Notifications.clearLastNotificationResponse();
    return pressed?.notification.request.content.title ?? null;
  },
  cancel: (id) => Notifications.dismissNotificationAsync(id).catch(ignore),
  cancelAll: () => Notifications.dismissAllNotificationsAsync().catch(ignore),
  setIconBadge(count) {
    Notifications.setBadgeCountAsync(count).catch(ignore);
  },
  permission: async () => toPermission(await Notifications.getPermissionsAsync()),
  requestPermission: async () => toPermission(await Notifications.requestPermissionsAsync()),
};
