/**
 * Which of the calls within a time window run:
 * - `first`: the first one, at once
 * - `first and latest`: the first one at once, and the latest of the others when the window ends
 * - `latest`: only the latest one, when the window ends
 * - `first until quiet`: the first one at once, and no other until a whole window has passed without a call
 */
export type LimitMode = 'first' | 'first and latest' | 'latest' | 'first until quiet';

/** Throttles an action. Each call returns the result of the last run. */
export function limit<Arguments extends unknown[], Result>(
  milliseconds: number,
  mode: LimitMode,
  action: (...args: Arguments) => Result,
): (...args: Arguments) => Result | undefined {
  let window: ReturnType<typeof setTimeout> | undefined;
  let end = 0;
  let waiting: Arguments | undefined;
  let result: Result | undefined;

  const open = () => {
    clearTimeout(window);
    window = setTimeout(close, milliseconds);
    end = Date.now() + milliseconds;
  };
  const run = (args: Arguments) => {
    open();
    result = action(...args);
  };
  function close() {
    clearTimeout(window);
    window = undefined;
    const args = waiting;
    waiting = undefined;
    if (args) run(args);
  }

  return (...args) => {
    // Timers pause while the app is in the background, so the window may have ended long ago.
    if (window && Date.now() >= end) close();
    if (mode === 'latest') {
      if (!window) open();
      waiting = args;
    } else if (!window) run(args);
    else if (mode === 'first and latest') waiting = args;
    else if (mode === 'first until quiet') open();
    return result;
  };
}
