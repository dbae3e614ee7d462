import { useEffect } from 'react';

const pause = 5_000;
// After two minutes the phone and the servers get some rest between the tries.
const patientTries = 24;
const longPause = 60_000;

/** Asks at once, and again every 5 seconds, as long as something is missing that a screen can't do without. */
export function usePolling(isMissing: boolean, ask: () => unknown) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each drawing brings another function
  useEffect(() => {
    if (!isMissing) return;
    let tries = 0;
    let timer: ReturnType<typeof setTimeout>;
    const tryAgain = () => {
      tries += 1;
      timer = setTimeout(tryAgain, tries < patientTries ? pause : longPause);
      ask();
    };
    tryAgain();
    return () => clearTimeout(timer);
  }, [isMissing]);
}
