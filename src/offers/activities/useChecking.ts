import { useEffect, useRef, useState } from 'react';
import { useTrigger } from '../../lib/rendering/useTrigger';
import type { EventName } from '../../lib/Trigger';

/** True for some time after mounting and after each of the events, while the data may still change. */
export function useChecking(events: readonly EventName[], milliseconds: number): boolean {
  const [isChecking, setChecking] = useState(true);
  const end = useRef<ReturnType<typeof setTimeout>>(undefined);
  const check = () => {
    clearTimeout(end.current);
    end.current = setTimeout(() => setChecking(false), milliseconds);
    setChecking(true);
  };
  useTrigger(events, check, { startNow: true });
  useEffect(() => () => clearTimeout(end.current), []);
  return isChecking;
}
