import { useEffect } from 'react';

const pause = 5_000;
// After two minutes, the pauses become longer.
const triesWithShortPause = 24;
const longPause = 60_000;

/** Sends a request at once and then every 5 seconds, as long as data that a screen needs are missing. */
export function usePolling(isMissing: boolean, request: () => unknown) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the function is a new one at each render
  useEffect(() => {
    if (!isMissing) return;
    let tries = 0;
    let timer: ReturnType<typeof setTimeout>;
    const tryAgain = () => {
      tries += 1;
      timer = setTimeout(tryAgain, tries < triesWithShortPause ? pause : longPause);
      request();
    };
    tryAgain();
    return () => clearTimeout(timer);
  }, [isMissing]);
}
