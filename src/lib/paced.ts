import { limit } from './limit';

/**
 * How often screens are drawn anew: right after a change, then at most ten times a second. Never within
 * a drawing, which may load a service that begins with an event.
 */
export const paced = (action: () => void) =>
  limit(100, 'first and latest', () => queueMicrotask(action));
