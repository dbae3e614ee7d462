/*
 * Draws the pages that cover our app: the store, another app, the settings and the permission
 * dialog. Pages go through show, which keeps at most one in the variable screen; the first one
 * sends our app to the background, and closeScreen brings it back. The dialog uses draw directly,
 * so our app stays active beneath it. Buttons change the shared state, save it and draw their page
 * again, as the HTML is a snapshot that doesn't follow the state.
 */
import type { Permission } from '../../src/platform/permission';
import type { SimulatedPermission } from '../../src/platform/simulatedPhone';
import { MINUTE } from '../time';
import { day, setClock } from './clock';
import { save, state } from './state';
import { css } from './style';

type AppState = 'active' | 'background';

interface StoreApp {
  name: string;
  publisher?: string;
  category?: string;
  description?: string;
  icon?: string;
  screenshots?: string[];
}

const listeners = new Set<(state: AppState) => void>();
let screen: HTMLElement | undefined;

/** Calls back when our app goes to the background or back to the foreground. */
export function onScreen(listener: (state: AppState) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function tell(appState: AppState): void {
  // Goes through a copy, so a listener that is added or removed during the calls doesn't change
  // who is called this time.
  for (const listener of [...listeners]) listener(appState);
}

/** Lets time pass as if our app was in the background meanwhile. */
export function passTime(ahead: number): void {
  // With a screen open, our app is in the background already and must stay there, so neither
  // message is sent.
  if (!screen) tell('background');
  setClock(ahead);
  if (!screen) tell('active');
}

export function closeScreen(): void {
  // Without this check, closing nothing would tell the app that it became active although it never
  // left.
  if (!screen) return;
  screen.remove();
  screen = undefined;
  tell('active');
}

/** Shows a page of the phone above our app. `data-press` names the action of an element. */
function show(html: string, actions: Record<string, () => void>): HTMLElement {
  // Has to be read before the old screen is replaced. Going from one page to another sends no
  // message, as our app stays in the background, and the class changed turns off the opening
  // animation.
  const wasHidden = screen !== undefined;
  screen?.remove();
  screen = draw(html, actions);
  if (wasHidden) screen.className = 'changed';
  else tell('background');
  return screen;
}

/** Shows an element above everything else. */
export function draw(html: string, actions: Record<string, () => void>): HTMLElement {
  const element = document.createElement('phone-screen');
  // The shadow root keeps the styles of the app and those of the phone from matching each other's
  // elements.
  const root = element.attachShadow({ mode: 'open' });
  root.innerHTML = `<style>${css}</style>${html}`;
  root.addEventListener('click', (event) => {
    // A click may land on a child, such as the knob in a settings row, so the nearest ancestor
    // with an action is used. Names without an action do nothing.
    const pressed = (event.target as Element).closest<HTMLElement>('[data-press]');
    if (pressed) actions[pressed.dataset.press ?? '']?.();
  });
  document.body.append(element);
  return element;
}

export async function showStore(url: string): Promise<void> {
  // Takes the id parameter first, then digits after the letters id: ?id=com.example.game&hl=en
  // gives com.example.game, and /app/id12345 gives 12345.
  const packageName = url.match(/[?&]id=([\w.]+)/)?.[1] ?? url.match(/id(\d+)/)?.[1] ?? '';
  const loading = show('<main class="store"></main>', {});
  const app = await find(packageName);
  // While the details were loading, the page may have been closed or replaced. Drawing now would
  // bring it back over what is shown.
  if (screen !== loading) return;

  let buttons = '<button class="strong wide" data-press="install">Install</button>';
  // Our own app counts as installed whatever the list says, and opening it only means closing the
  // store.
  if (packageName === ourPackageName()) {
    buttons = '<button class="strong wide" data-press="back">Open</button>';
  } else if (state.installed.includes(packageName)) {
    buttons = `<button data-press="remove">Uninstall</button>
       <button class="strong" data-press="open">Open</button>`;
  }
  show(
    `<main class="store">
      <header><button class="back" data-press="back">Back</button><b>App store</b></header>
      <section class="title">
        ${picture(app.icon, 'icon')}
        <div><h1>${text(app.name)}</h1><p class="publisher">${text(app.publisher)}</p></div>
      </section>
      <ul class="facts">
        <li><b>4.6 ★</b>Reviews</li><li><b>1M+</b>Downloads</li><li><b>${text(app.category)}</b>Category</li>
      </ul>
      <section class="buttons">${buttons}</section>
      <section class="screenshots">${(app.screenshots ?? []).map((address) => picture(address, 'screenshot')).join('')}</section>
      <h2>About this app</h2>
      <p class="description">${text(app.description)}</p>
    </main>`,
    {
      back: closeScreen,
      install: () => {
        state.installed.push(packageName);
        save();
        showStore(url);
      },
      remove: () => {
        state.installed = state.installed.filter((name) => name !== packageName);
        save();
        showStore(url);
      },
      open: () => showApp(packageName),
    },
  );
}

export async function showApp(packageName: string): Promise<void> {
  const loading = show('<main class="app"></main>', {});
  const app = await find(packageName);
  if (screen !== loading) return;

  const use = (minutes: number) => () => {
    // The day is read before the clock moves, so the whole time counts for the day on which it
    // began. Five minutes from 23:58 are added to the old day, and the page drawn afterwards shows
    // 0 min for the new one.
    const today = state.usage[day()] ?? {};
    today[packageName] = (today[packageName] ?? 0) + minutes * MINUTE;
    state.usage[day()] = today;
    // Also saves the usage changed above. The clock is set without passTime because this screen
    // already keeps our app in the background.
    setClock(state.ahead + minutes * MINUTE);
    showApp(packageName);
  };
  // Usage is kept in milliseconds, so it is divided by MINUTE and rounded for display.
  const used = Math.round((state.usage[day()]?.[packageName] ?? 0) / MINUTE);
  show(
    `<main class="app">
      ${picture(app.icon, 'icon')}
      <h1>${text(app.name)}</h1>
      <p>Used today: <b>${used} min</b></p>
      <button class="strong wide" data-press="one">Use it for 1 minute</button>
      <button class="strong wide" data-press="five">Use it for 5 minutes</button>
      <button class="wide" data-press="back">Back to the app</button>
    </main>`,
    { one: use(1), five: use(5), back: closeScreen },
  );
}

const switches: Record<string, string> = {
  usageAccess: 'Usage access',
  showsAdvertisingId: 'Advertising ID',
  fine_location: 'Location',
  background_location: 'Location all the time',
  notifications: 'Notifications',
};

/** Whether this is a setting of its own, which apps can't request like a permission. */
const isOwnSwitch = (name: string) => name === 'usageAccess' || name === 'showsAdvertisingId';

export function showSettings(action: string): void {
  const isOn = (name: string) =>
    isOwnSwitch(name) ? state[name] : state.permissions[name as SimulatedPermission] === 'granted';
  // Turning a permission off stores blocked rather than denied, so requestPermission won't ask for
  // it again; only this switch can grant it.
  const turn = (name: string) => () => {
    const on = !isOn(name);
    if (isOwnSwitch(name)) state[name] = on;
    else state.permissions[name as SimulatedPermission] = on ? 'granted' : 'blocked';
    // The rough location has no switch of its own and follows the exact one.
    state.permissions.coarse_location = state.permissions.fine_location;
    save();
    showSettings(action);
  };
  // An action for usage access shows just that switch; other actions show the full list.
  const names = action.includes('USAGE_ACCESS') ? ['usageAccess'] : Object.keys(switches);
  show(
    `<main class="settings">
      <header><button class="back" data-press="back">Back</button><b>Settings</b></header>
      <h1>${text(document.title)}</h1>
      ${names
        .map(
          (name) =>
            `<button class="row" role="switch" aria-checked="${isOn(name)}" data-press="${name}">${switches[name]}<i></i></button>`,
        )
        .join('')}
    </main>`,
    { back: closeScreen, ...Object.fromEntries(names.map((name) => [name, turn(name)])) },
  );
}

const questions: Record<SimulatedPermission, string> = {
  fine_location: "access this device's location",
  coarse_location: "access this device's rough location",
  background_location: "access this device's location all the time",
  notifications: 'send you notifications',
};

/** Shows the permission dialog. After a refusal, only the settings can change the answer. */
export function askPermission(name: SimulatedPermission): Promise<Permission> {
  return new Promise((resolve) => {
    // Each button removes the dialog and settles the promise. Until one is pressed, the caller
    // keeps waiting, since closeScreen doesn't remove the dialog.
    const answer = (permission: Permission) => () => {
      dialog.remove();
      resolve(permission);
    };
    const dialog = draw(
      `<div class="dialog" role="alertdialog">
        <div>
          <p>Allow <b>${text(document.title)}</b> to ${questions[name]}?</p>
          <button data-press="allow">Allow</button>
          <button data-press="deny">Don't allow</button>
        </div>
      </div>`,
      { allow: answer('granted'), deny: answer('blocked') },
    );
  });
}

/** The configuration document of the edition, from the page. */
function ourPackageName(): string | undefined {
  const edition = document.getElementById('configuration-document')?.textContent;
  return edition ? JSON.parse(edition).build.package_name : undefined;
}

/** If the servers are down, an app is shown with its name only. */
async function find(packageName: string): Promise<StoreApp> {
  // A failed request becomes undefined instead of an error, so the line below falls back to the
  // package name.
  const response = await fetch(`/phone/apps/${encodeURIComponent(packageName)}`).catch(() => {});
  return response?.json() ?? { name: packageName };
}

export const picture = (address: string | undefined, kind: string) =>
  address ? `<img class="${kind}" src="${text(address)}" alt="">` : `<i class="${kind}"></i>`;

export function text(value = ''): string {
  // Writing as text and reading as HTML escapes the ampersand and angle brackets. Quotes are
  // replaced separately because picture puts the result into an attribute.
  const element = document.createElement('p');
  element.textContent = value;
  return element.innerHTML.replaceAll('"', '&quot;');
}
