import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import type { Notification } from './notifications';

/** A push message. All values of `data` are texts. */
export interface PushMessage {
  data?: Record<string, string>;
  /** Overrides the app's options for the notification. */
  android?: Partial<Notification>;
  /** The id of the notification that the phone may already have shown for this message. */
  notificationId?: string;
}

/** Push messages, which the app itself shows as notifications. */
export interface PushMessages {
  /**
   * Sets the handler for all messages. The phone starts the app for them if it is closed, so this must be
   * called while the app's script loads.
   */
  onMessage(handler: (message: PushMessage) => Promise<void>): void;
  /**
   * Returns the token under which the servers reach this phone. Rejects in builds without a messaging
   * service.
   */
  token(): Promise<string>;
  /** Calls the listener with each new token that replaces the former one. */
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
      // Android also runs this task when an action is pressed.
      if (!payload || 'actionIdentifier' in payload) return;
      const { data, messageId } = payload;
      await handler({ data, notificationId: data?.tag ?? messageId });
    });
    // A phone without the messaging service receives no messages.
    Notifications.registerTaskAsync(taskName).catch(() => {});
  },
  token: async () => String((await Notifications.getDevicePushTokenAsync()).data),
  onToken(listener) {
    Notifications.addPushTokenListener(({ data }) => listener(String(data)));
  },
};
