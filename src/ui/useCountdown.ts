import { type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { changes } from '../lib/rendering/changes';

export interface CountdownHandle {
  /** Ticks again, after the end too. */
  start(): void;
}

export interface CountdownProps {
  /** One that cannot be read as a time never comes. */
  end_at?: Date | string | number | null;
  /** Called once, when the end has passed. */
  onComplete?: () => void;
  ref?: Ref<CountdownHandle>;
}

/** The time left as hours, minutes and seconds of two digits; the hours may have more. */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: each tick after the end is the last one
  useEffect(() => {
    if (!isOver) return;
    clearInterval(ticking.current);
    if (isReported.current) return;
    isReported.current = true;
    latest.current?.();
    // What ends with it is gone everywhere.
    changes.tell();
  }, [isOver, now]);

  const seconds = Math.floor(Math.max(end - now, 0) / 1000) || 0;
  return [seconds / 3600, (seconds / 60) % 60, seconds % 60].map((part) =>
    String(Math.floor(part)).padStart(2, '0'),
  );
}
