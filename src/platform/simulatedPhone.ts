import type { Coordinates } from './location';
import type { Notification } from './notifications';
import type { Permission } from './permission';

/** Permissions that the member answers in a dialog of the phone. */
export type SimulatedPermission =
  'fine_location' | 'coarse_location' | 'background_location' | 'notifications';

export type SimulatedNotification = Pick<
  Notification,
  'id' | 'title' | 'body' | 'picture' | 'style'
>;

/**
 * In a browser the app runs on a simulated phone: `globalThis.phone`, which the page puts there
 * before the app's script starts. It remembers its ids, apps and answers over a reload.
 */
export interface SimulatedPhone {
  /** Stays the same for the life of the phone: the device signs in with it. */
  readonly deviceId: string;
  /** A UUID; missing when the phone has none or the member limits ad tracking. */
  readonly advertisingId?: string;
  /** The link that started the app, in one of the app's own schemes. */
  readonly initialLink?: string;

  /** The package names of the installed apps. */
  installedApps(): string[];
  /** Shows an installed app; our app goes to the background until the member comes back. */
  launch(packageName: string): void;
  /** Shows the store's page for a `market://` or store address, with the same effect. */
  openStore(url: string): void;
  /**
   * Shows a page of the system's settings, with the same effect. It is named by the Android intent
   * that opens it, such as "android.settings.USAGE_ACCESS_SETTINGS".
   */
  openSettings(action: string): void;

  /** Whether it counts how long apps are used, as not every phone does. */
  countsUse(): boolean;
  /** Whether the member lets our app read how long other apps were used. */
  usageAccess(): boolean;
  /** Milliseconds in the foreground by package name: today and the given number of days before. */
  usage(days: number): Record<string, number>;

  permission(name: SimulatedPermission): Permission;
  /** Asks the member, unless the answer is final. */
  requestPermission(name: SimulatedPermission): Promise<Permission>;
  /** Shows a notification over whatever is open, if the member allows it. A press opens our app. */
  notify(notification: SimulatedNotification): void;
  /** Takes away the one with that id, else all. */
  clearNotifications(id?: string): void;
  /** The title of the notification that was pressed, once. */
  takePressed(): string | undefined;
  /** Calls back with the data of each push message, which the servers send to `deviceId`. */
  onPushMessage(listener: (data: Record<string, string>) => void): void;

  /** Missing while the phone finds no position. */
  position(): Coordinates | undefined;

  /** Calls back at each change of our app's place on the phone; returns how to stop it. */
  onAppState(listener: (state: 'active' | 'background') => void): () => void;
  /** Calls back with each link that is opened while our app runs; returns how to stop it. */
  onLink(listener: (url: string) => void): () => void;
}

/** Missing on a page without one: then nothing is installed and nothing opens. */
export const simulatedPhone = (): SimulatedPhone | undefined =>
  (globalThis as { phone?: SimulatedPhone }).phone;
