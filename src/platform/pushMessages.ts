/** What the messaging service sends: `data` holds texts only. */
export interface PushMessage {
  data?: Record<string, string>;
  android?: Record<string, unknown>;
}

/** Messages from the cloud, which the app shows itself. */
export interface PushMessages {
  /** While the app is open. */
  onMessage(handler: (message: PushMessage) => Promise<void>): void;
  /** While it is in the background or not running. */
  onBackgroundMessage(handler: (message: PushMessage) => Promise<void>): void;
}

/** No messaging service is bound to this build: no message arrives. */
export const pushMessages: PushMessages = {
  onMessage() {},
  onBackgroundMessage() {},
};
