import { useEffect } from 'react';

/** Asks at once, and again every 5 seconds, as long as something is missing that a screen can't do without. */
export function useAskAgain(isMissing: boolean, ask: () => unknown) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each drawing brings another function
  useEffect(() => {
    if (!isMissing) return;
    ask();
    const timer = setInterval(ask, 5000);
    return () => clearInterval(timer);
  }, [isMissing]);
}
