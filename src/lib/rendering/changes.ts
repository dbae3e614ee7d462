import { throttleRender } from './throttleRender';

const listeners = new Set<() => void>();
let count = 0;

/** Signals that the data on screen may have changed: after each event, each action and each minute. */
export const changes = {
  notify: throttleRender(() => {
    count += 1;
    for (const listener of [...listeners]) listener();
  }),

  /** A number that is different after each change. */
  latest: () => count,

  /** Calls back after changes, once for several. Returns a function that removes the listener. */
  subscribe(listener: () => void): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
