import { limit } from '../limit';

/**
 * How often screens are drawn anew: right after a change, then at most ten times a second. Never within
 * a drawing, which may load a service that begins with an event.
 */
export function paced(action: () => void) {
  let isDue = false;
  const run = limit(100, 'first and latest', () => {
    isDue = true;
    queueMicrotask(() => {
      isDue = false;
      action();
    });
  });
  // One change often brings others at once: the drawing that is due shows them too.
  return () => {
    if (!isDue) run();
  };
}
