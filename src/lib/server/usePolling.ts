import { useEffect } from 'react';

const twoMinutes = 120_000;
const longPause = 60_000;

/**
 * Sends a request at once and then after each pause, as long as data that a screen needs are missing. After
 * two minutes, the pauses become longer.
 */
export function usePolling(isMissing: boolean, request: () => unknown, pause = 5_000) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the function is a new one at each render
  useEffect(() => {
    if (!isMissing) return;
    let attempts = 0;
    let timer: ReturnType<typeof setTimeout>;
    const tryAgain = () => {
      attempts += 1;
      timer = setTimeout(tryAgain, attempts * pause < twoMinutes ? pause : longPause);
      request();
    };
    tryAgain();
    return () => clearTimeout(timer);
  }, [isMissing]);
}
