import type { Connectivity } from './connectivity';

/** A browser only knows whether it is online. That counts as Wi-Fi. */
export const connectivity: Connectivity = {
  state: async () => ({ type: navigator.onLine ? 'wifi' : 'none' }),
  onChange(listener) {
    for (const change of ['online', 'offline']) window.addEventListener(change, listener);
  },
};
