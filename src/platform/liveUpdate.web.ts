import type { LiveUpdate } from './liveUpdate';

/** A page is as new as its last load. */
export const liveUpdate: LiveUpdate = {
  sync: async (_options, onStatus) => onStatus('up_to_date'),
  runningLabel: () => undefined,
  restart: async () => window.location.reload(),
};
