/*
 * Keeps the notifications that lie above the page, newest first, and draws them as one list. Each
 * change to the array goes through drawAll, which removes the old element and builds a new one, so
 * the cards and their press actions match the array. A press removes its card, stores the title
 * and closes an open screen; takePressed then hands that title out once.
 */
import type { SimulatedNotification } from '../../src/platform/simulatedPhone';
import { closeScreen, draw, picture, text } from './screens';
import { state } from './state';

let shown: SimulatedNotification[] = [];
let list: HTMLElement | undefined;
let pressed: string | undefined;

/** Shows a notification above the others, until it is pressed or removed. */
export function notify(notification: SimulatedNotification): void {
  if (state.permissions.notifications !== 'granted') return;
  const { id } = notification;
  // Only a notification with an id replaces an earlier one with that id; without an id, it is
  // simply added.
  shown = [notification, ...shown.filter((other) => id === undefined || other.id !== id)];
  drawAll();
}

export function clearNotifications(id?: string): void {
  shown = id === undefined ? [] : shown.filter((notification) => notification.id !== id);
  drawAll();
}

export function takePressed(): string | undefined {
  const title = pressed;
  pressed = undefined;
  return title;
}

function drawAll(): void {
  list?.remove();
  list = undefined;
  if (!shown.length) return;
  const cards = shown.map(
    ({ title, body, picture: address, style }, index) =>
      `<button class="notification ${style ?? ''}" data-press="${index}">
        <small>${text(document.title)}</small>
        <b>${text(title)}</b>
        <span>${text(body)}</span>
        ${style === 'picture' ? picture(address, 'large') : ''}
      </button>`,
  );
  const press = (notification: SimulatedNotification) => () => {
    shown = shown.filter((other) => other !== notification);
    drawAll();
    // Must be set before closeScreen, whose listeners may call takePressed as soon as they hear
    // that the app is active.
    pressed = notification.title;
    closeScreen();
  };
  list = draw(
    `<div class="notifications" role="region" aria-label="Notifications">${cards.join('')}</div>`,
    Object.fromEntries(shown.map((notification, index) => [index, press(notification)])),
  );
}
