import type { LiveUpdate } from './liveUpdate';

/** A web page is always up to date after a reload. */
export const liveUpdate: LiveUpdate = {
  sync: async (_options, onStatus) => onStatus('up_to_date'),
  runningLabel: () => undefined,
  restart: async () => window.location.reload(),
};
