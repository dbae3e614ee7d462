import type { Connectivity } from './connectivity';

/** A browser only knows whether it is online: good enough for a phone on Wi-Fi. */
export const connectivity: Connectivity = {
  state: async () => ({ type: navigator.onLine ? 'wifi' : 'none' }),
  onChange(listener) {
    for (const change of ['online', 'offline']) window.addEventListener(change, listener);
  },
};
