import type { Coordinates } from './location';
import type { Notification } from './notifications';
import type { Permission } from './permission';

/** The permissions that the simulated phone requests in a dialog. */
export type SimulatedPermission =
  'fine_location' | 'coarse_location' | 'background_location' | 'notifications';

export type SimulatedNotification = Pick<
  Notification,
  'id' | 'title' | 'body' | 'picture' | 'style'
>;

/**
 * In a browser, the app runs on a simulated phone: `globalThis.phone`, which the page creates before the
 * app's script starts. Its ids, apps and permissions survive a reload.
 */
export interface SimulatedPhone {
  /** The id with which the device signs in. It never changes. */
  readonly deviceId: string;
  /** The advertising id, a UUID. Undefined while the member limits ad tracking. */
  readonly advertisingId?: string;
  /** The link that started the app, in one of the app's own schemes. */
  readonly initialLink?: string;

  /** Returns the package names of the installed apps. */
  installedApps(): string[];
  /** Shows an installed app. Our app is in the background until the member comes back. */
  launch(packageName: string): void;
  /** Shows the store's page for a `market://` or store address, with our app in the background. */
  openStore(url: string): void;
  /**
   * Shows a page of the system's settings, with our app in the background. `action` is an Android intent such
   * as "android.settings.USAGE_ACCESS_SETTINGS".
   */
  openSettings(action: string): void;

  /** Whether the phone measures how long apps are used. Not every phone does. */
  countsUse(): boolean;
  /** Whether the member allows our app to read the usage of other apps. */
  usageAccess(): boolean;
  /**
   * Returns the milliseconds in the foreground by package name, for today and the given number of days
   * before.
   */
  usage(days: number): Record<string, number>;

  permission(name: SimulatedPermission): Permission;
  /** Shows a prompt, unless the member's choice is final. */
  requestPermission(name: SimulatedPermission): Promise<Permission>;
  /** Shows a notification if the member allows it. A press opens our app. */
  notify(notification: SimulatedNotification): void;
  /** Removes the notification with this id, or all of them. */
  clearNotifications(id?: string): void;
  /** Returns the title of the pressed notification, once. */
  takePressed(): string | undefined;
  /** Calls the listener with the data of each push message. `deviceId` serves as the push token. */
  onPushMessage(listener: (data: Record<string, string>) => void): void;

  /** Returns undefined while the phone finds no position. */
  position(): Coordinates | undefined;

  /**
   * Calls the listener when our app moves to the background or foreground. Returns a function that
   * unsubscribes it.
   */
  onAppState(listener: (state: 'active' | 'background') => void): () => void;
  /**
   * Calls the listener with each link that is opened while our app runs. Returns a function that unsubscribes
   * it.
   */
  onLink(listener: (url: string) => void): () => void;
}

/** Undefined on pages without a simulated phone. There, no app is installed and nothing opens. */
export const simulatedPhone = (): SimulatedPhone | undefined =>
  (globalThis as { phone?: SimulatedPhone }).phone;
