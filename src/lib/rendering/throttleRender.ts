import { limit } from '../limit';

/**
 * Throttles re-rendering: it happens right after a change, then at most four times a second. It never starts
 * during rendering, which may load a service that fires an event.
 */
export function throttleRender(action: () => void) {
  let isDue = false;
  const run = limit(250, 'first and latest', () => {
    isDue = true;
    queueMicrotask(() => {
      isDue = false;
      action();
    });
  });
  // Several changes often come together. The next render shows all of them.
  return () => {
    if (!isDue) run();
  };
}
