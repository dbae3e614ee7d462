import * as Notifications from 'expo-notifications';
import { type Permission, toPermission } from './permission';

export interface NotificationPress {
  notificationId: string;
  /** Which of the notification's actions, such as "mark-as-read". */
  actionId: string;
}

/** A kind of notifications, which members find in the settings of an Android phone. */
export interface NotificationChannel {
  id: string;
  name: string;
  description: string;
  group: { id: string; name: string };
  /** A sound file of the app. The phone keeps the first one for good. */
  sound: string;
  lightColor: string;
  vibrationPattern: number[];
}

export interface Notification {
  /** It takes the place of the notification that bears the same one. */
  id?: string;
  channelId: string;
  title?: string;
  body?: string;
  /** The address of a large picture. */
  picture?: string;
  /** What shows besides the title: the picture, or the whole text instead of its first line. */
  style?: 'picture' | 'text';
  sound: string;
  data?: Record<string, string>;
}

/** Notifications that the app itself has shown. */
export interface LocalNotifications {
  createChannel(channel: NotificationChannel): Promise<void>;
  /** Rejects when the phone refuses. */
  show(notification: Notification): Promise<void>;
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
  // The package always shows the whole text, and no large pictures.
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
