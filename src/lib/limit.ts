/**
 * - `first`: at once; the calls of the rest of the window are dropped
 * - `first and latest`: at once, and the latest of the rest when the window ends
 * - `latest`: only the latest, when the window ends
 * - `first until quiet`: at once; then nothing before there was no call for a whole window
 */
export type LimitMode = 'first' | 'first and latest' | 'latest' | 'first until quiet';

/** Limits how often an action runs. Every call returns the answer of the last run. */
export function limit<Arguments extends unknown[], Answer>(
  milliseconds: number,
  mode: LimitMode,
  action: (...args: Arguments) => Answer,
): (...args: Arguments) => Answer | undefined {
  let window: ReturnType<typeof setTimeout> | undefined;
  let end = 0;
  let waiting: Arguments | undefined;
  let answer: Answer | undefined;

  const open = () => {
    clearTimeout(window);
    window = setTimeout(close, milliseconds);
    end = Date.now() + milliseconds;
  };
  const run = (args: Arguments) => {
    open();
    answer = action(...args);
  };
  function close() {
    clearTimeout(window);
    window = undefined;
    const args = waiting;
    waiting = undefined;
    if (args) run(args);
  }

  return (...args) => {
    // In the background the phone halts our timers: back in the app, a window may be long over.
    if (window && Date.now() >= end) close();
    if (mode === 'latest') {
      if (!window) open();
      waiting = args;
    } else if (!window) run(args);
    else if (mode === 'first and latest') waiting = args;
    else if (mode === 'first until quiet') open();
    return answer;
  };
}
