import { paced } from './paced';

const listeners = new Set<() => void>();
let count = 0;

/** Whatever screens show may have changed: after each event, each action and each minute. */
export const changes = {
  tell: paced(() => {
    count += 1;
    for (const listener of [...listeners]) listener();
  }),

  /** Another number after each change. */
  latest: () => count,

  /** Calls back on changes, once for many, until the returned function is called. */
  follow(listener: () => void): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
