import { useEffect, useRef } from 'react';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/rendering/useTrigger';

const timeout = 30;

/**
 * Opens the phone's settings, where the member grants usage access, and polls for it until the member returns.
 * `onGranted` runs once.
 */
export function useAccessRequest(onGranted: () => void): () => void {
  const watch = useRef<ReturnType<typeof setInterval>>(undefined);
  const stop = () => {
    clearInterval(watch.current);
    watch.current = undefined;
  };

  const check = async (isLast: boolean) => {
    const { current } = watch;
    if (!current) return;
    const isNeeded = await Lib.AppUsage.needPermission();
    // An earlier check may have finished first.
    if (watch.current !== current || (isNeeded && !isLast)) return;
    stop();
    Lib.Modals.closeAll();
    if (!isNeeded) onGranted();
  };
  useTrigger('App.resume', () => check(true));
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, on unmount
  useEffect(() => stop, []);

  return () => {
    Lib.AppUsage.grantPermission();
    if (watch.current || !Lib.AppUsage.supported()) return;
    let seconds = 0;
    watch.current = setInterval(() => {
      seconds += 1;
      check(seconds >= timeout);
    }, 1000);
  };
}
