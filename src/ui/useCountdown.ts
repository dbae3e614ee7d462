import { type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { changes } from '../lib/rendering/changes';

export interface CountdownHandle {
  /** Starts the countdown again, even after its end. */
  start(): void;
}

export interface CountdownProps {
  /** The end. A countdown with an invalid time never ends. */
  end_at?: Date | string | number | null;
  /** Called once after the end. */
  onComplete?: () => void;
  ref?: Ref<CountdownHandle>;
}

/** Returns the remaining hours, minutes and seconds as texts with at least two digits. */
export function useCountdown({ end_at, onComplete, ref }: CountdownProps): string[] {
  const [now, setNow] = useState(Date.now);
  const ticking = useRef<ReturnType<typeof setInterval>>(undefined);
  const isReported = useRef(false);
  const latest = useRef(onComplete);
  latest.current = onComplete;

  const start = useCallback(() => {
    clearInterval(ticking.current);
    ticking.current = setInterval(() => setNow(Date.now()), 1000);
  }, []);
  useImperativeHandle(ref, () => ({ start }), [start]);
  useEffect(() => {
    start();
    return () => clearInterval(ticking.current);
  }, [start]);

  const end = end_at ? new Date(end_at).getTime() : Number.NaN;
  const isOver = now > end;
  // biome-ignore lint/correctness/useExhaustiveDependencies: stops at the first tick after the end, even after a restart
  useEffect(() => {
    if (!isOver) return;
    clearInterval(ticking.current);
    if (isReported.current) return;
    isReported.current = true;
    latest.current?.();
    // Everything that shows the ended bonus or game is rendered again.
    changes.notify();
  }, [isOver, now]);

  const seconds = Math.floor(Math.max(end - now, 0) / 1000) || 0;
  return [seconds / 3600, (seconds / 60) % 60, seconds % 60].map((part) =>
    String(Math.floor(part)).padStart(2, '0'),
  );
}
