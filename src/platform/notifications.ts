import * as Notifications from 'expo-notifications';
import { type Permission, toPermission } from './permission';

export interface NotificationPress {
  notificationId: string;
  /** The id of the pressed action, such as "mark-as-read". */
  actionId: string;
}

/** A notification channel of Android, which members can configure in the phone's settings. */
export interface NotificationChannel {
  id: string;
  name: string;
  description: string;
  group: { id: string; name: string };
  /** A sound file of the app. The phone ignores later changes of it. */
  sound: string;
  lightColor: string;
  vibrationPattern: number[];
}

export interface Notification {
  /** A notification replaces an earlier one with the same id. */
  id?: string;
  channelId: string;
  title?: string;
  body?: string;
  /** The address of a large picture. */
  picture?: string;
  /** Shows the picture, or the whole text instead of its first line. */
  style?: 'picture' | 'text';
  sound: string;
  data?: Record<string, string>;
}

/** The notifications that the app shows itself. */
export interface LocalNotifications {
  createChannel(channel: NotificationChannel): Promise<void>;
  /** Shows a notification. Rejects if the phone refuses. */
  show(notification: Notification): Promise<void>;
  /** Calls the listener when an action is pressed. Returns a function that unsubscribes it. */
  onPress(listener: (press: NotificationPress) => void): () => void;
  /** Returns the title of the notification that opened the app, once. Null if there was none. */
  takePressed(): string | null;
  cancel(id: string): Promise<void>;
  cancelAll(): Promise<void>;
  /** Sets the number on the app's icon. */
  setIconBadge(count: number): void;
  /** The permission to show notifications. */
  permission(): Promise<Permission>;
  /** Shows the system's prompt. */
  requestPermission(): Promise<Permission>;
}

// On phones where this fails, there are no notifications or badges to remove.
const ignore = () => {};

export const notifications: LocalNotifications = {
  async createChannel({ id, group, ...channel }) {
    await Notifications.setNotificationChannelGroupAsync(group.id, { name: group.name });
    await Notifications.setNotificationChannelAsync(id, {
      ...channel,
      groupId: group.id,
      importance: Notifications.AndroidImportance.HIGH,
      enableLights: true,
      enableVibrate: true,
    });
  },
  // The package ignores `style`: it always shows the whole text, and no large pictures.
  async show({ id, channelId, title, body, sound, data }) {
    const priority = Notifications.AndroidNotificationPriority.HIGH;
    await Notifications.scheduleNotificationAsync({
      identifier: id,
      content: { title, body, sound, priority, data },
      trigger: { channelId },
    });
  },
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
