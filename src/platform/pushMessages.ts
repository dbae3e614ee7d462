import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import type { Notification } from './notifications';

/** What the messaging service sends: `data` holds texts only. */
export interface PushMessage {
  data?: Record<string, string>;
  /** Takes the place of what the app chooses for the notification. */
  android?: Partial<Notification>;
  /** That of the notification which the phone may have made of it already, from its title alone. */
  notificationId?: string;
}

/** Messages from the cloud, which the app shows itself. */
export interface PushMessages {
  /**
   * Hears of each message, whether the app is open or not: the phone starts it for that. To be called
   * while the app's script loads.
   */
  onMessage(handler: (message: PushMessage) => Promise<void>): void;
  /** By which the servers reach this phone. Rejects in a build without a messaging service. */
  token(): Promise<string>;
  /** Calls back with each token that takes the place of a former one. */
  onToken(listener: (token: string) => void): void;
}

const taskName = 'push-message';

interface Payload {
  data?: Record<string, string>;
  messageId?: string;
}

export const pushMessages: PushMessages = {
  onMessage(handler) {
    TaskManager.defineTask<Payload>(taskName, async ({ data: payload }) => {
      // Android also runs the task for pressed actions.
      if (!payload || 'actionIdentifier' in payload) return;
      const { data, messageId } = payload;
      await handler({ data, notificationId: data?.tag ?? messageId });
    });
    // A phone without the service has no messages to hear of.
    Notifications.registerTaskAsync(taskName).catch(() => {});
  },
  token: async () => String((await Notifications.getDevicePushTokenAsync()).data),
  onToken(listener) {
    Notifications.addPushTokenListener(({ data }) => listener(String(data)));
  },
};
