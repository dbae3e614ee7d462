import type { AlertButton, AlertContent } from './alert';

/**
 * The alerts that the app draws itself, oldest first. They wait here until the layer that draws them
 * is mounted:
 *
 *   const alert = useSyncExternalStore(alertQueue.subscribe, alertQueue.current);
 *   <Button onPress={() => alertQueue.press(button)} />
 */
export interface AlertQueue {
  add(alert: AlertContent): void;
  /** Returns the alert to show, which has at least one button. */
  current(): OpenAlert | undefined;
  /** Closes the current alert, then runs the button's action. */
  press(button: AlertButton): void;
  /** Calls the listener whenever the current alert changes. Returns a function that unsubscribes it. */
  subscribe(listener: () => void): () => void;
}

export interface OpenAlert extends AlertContent {
  /** Distinguishes alerts with the same text. */
  number: number;
  buttons: AlertButton[];
}

let waiting: OpenAlert[] = [];
let count = 0;
const listeners = new Set<() => void>();

export const alertQueue: AlertQueue = {
  add(alert) {
    const buttons = alert.buttons?.length ? alert.buttons : [{ text: 'OK' }];
    count += 1;
    change([...waiting, { ...alert, buttons, number: count }]);
  },
  current: () => waiting[0],
  press(button) {
    // The second tap of a double tap must not press a button of the next alert.
    if (!waiting[0]?.buttons.includes(button)) return;
    change(waiting.slice(1));
    button.onPress?.();
  },
  subscribe(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

function change(alerts: OpenAlert[]) {
  waiting = alerts;
  for (const listener of [...listeners]) listener();
}
