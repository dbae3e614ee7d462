/*
 * Puts a simulated phone on globalThis, made of the stored state and the screens, and connects it
 * to the servers by a WebSocket. The clock starts first, so a stored lead already applies when the
 * phone is made. Calls on the phone read or change the shared state, and changes made here are
 * saved at once. Messages from the socket go to the push listeners, switch the counting of use, or
 * move the clock.
 */
import type { SimulatedPhone } from '../../src/platform/simulatedPhone';
import { day, startClock } from './clock';
import { clearNotifications, notify, takePressed } from './notifications';
import {
  askPermission,
  closeScreen,
  onScreen,
  passTime,
  showApp,
  showSettings,
  showStore,
} from './screens';
import { save, state } from './state';

interface PhoneOnPage extends SimulatedPhone {
  /** Opens a link to our app, as if it was pressed in a message or on a page. */
  openLink(url: string): void;
}

declare global {
  var phone: PhoneOnPage | undefined;
}

startClock();
/**
 * Lives outside the connection, so listeners keep receiving messages after followServers has
 * opened a new socket.
 */
const pushListeners = new Set<(data: Record<string, string>) => void>();
globalThis.phone = makePhone();
followServers();

function makePhone(): PhoneOnPage {
  const linkListeners = new Set<(url: string) => void>();

  return {
    deviceId: state.deviceId,
    // Read anew on each access, so turning the switch off in the settings hides the ID from the
    // next read.
    get advertisingId() {
      return state.showsAdvertisingId ? state.advertisingId : undefined;
    },
    initialLink: new URL(location.href).searchParams.get('link') ?? undefined,

    installedApps: () => [...state.installed],
    launch: showApp,
    openStore: showStore,
    openSettings: showSettings,

    countsUse: () => state.countsUse,
    usageAccess: () => state.usageAccess,
    usage(days) {
      const total: Record<string, number> = {};
      // Both ends count: 0 days gives today alone, and 1 day gives today and yesterday. Days
      // without a record add nothing.
      for (let before = 0; before <= days; before += 1) {
        for (const [name, time] of Object.entries(state.usage[day(before)] ?? {})) {
          total[name] = (total[name] ?? 0) + time;
        }
      }
      return total;
    },

    permission: (name) => state.permissions[name],
    async requestPermission(name) {
      // Only denied leads to a question. Refusing stores blocked, so later requests return that
      // without a dialog.
      if (state.permissions[name] === 'denied') {
        state.permissions[name] = await askPermission(name);
        // The permission for the exact location includes the approximate one.
        if (name === 'fine_location') state.permissions.coarse_location = state.permissions[name];
        save();
      }
      return state.permissions[name];
    },
    notify,
    clearNotifications,
    takePressed,
    onPushMessage: (listener) => void pushListeners.add(listener),

    position: () => ({ latitude: 33.4484, longitude: -112.074 }),

    onAppState: onScreen,
    onLink(listener) {
      linkListeners.add(listener);
      return () => linkListeners.delete(listener);
    },
    openLink(url) {
      // Comes first, so that listeners hear the app is active before they get the link.
      closeScreen();
      for (const listener of linkListeners) listener(url);
    },
  };
}

/** Receives push messages. When a control lets time pass, the phone's clock follows. */
function followServers(): void {
  // Replacing only the leading http turns https into wss as well.
  const socket = new WebSocket(`${location.origin.replace(/^http/, 'ws')}/realtime/phone`);
  const channel = `phone-${state.deviceId}`;
  socket.onopen = () =>
    socket.send(JSON.stringify({ event: 'pusher:subscribe', data: { channel } }));
  socket.onclose = () => setTimeout(followServers, 2000);
  socket.onmessage = ({ data }) => {
    // The data field is itself a string of JSON, which is why each kind of event parses it a
    // second time.
    const { event, data: text } = JSON.parse(data);
    if (event === 'push') {
      for (const listener of pushListeners) listener(JSON.parse(text));
    }
    if (event === 'counts-use') {
      state.countsUse = JSON.parse(text).countsUse;
      save();
    }
    if (event !== 'time') return;
    const { ahead } = JSON.parse(text);
    // The servers may repeat the same time, after a request that was sent before it changed.
    if (ahead !== state.ahead) passTime(ahead);
  };
}
