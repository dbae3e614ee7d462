import { useEffect, useId, useRef } from 'react';
import { type EventName, type Events, Trigger } from '../Trigger';

interface Options {
  /** Wait for the next time instead of being told at once about an event that has already fired. */
  skipIfFired?: boolean;
}

/**
 * Listens while the component is on screen. Each instance has a key of its own, so the same tile in
 * two rooms or two toolbars never take each other's place.
 */
export function useTrigger<Name extends EventName>(
  events: Name | readonly Name[],
  listener: (data?: Events[Name]) => void,
  { skipIfFired = false }: Options = {},
) {
  const key = useId();
  const latest = useRef(listener);
  latest.current = listener;
  const names = [events].flat().join();

  useEffect(() => {
    const list = names.split(',') as Name[];
    Trigger.on(list, key, (data) => latest.current(data), undefined, false, skipIfFired);
    return () => Trigger.remove(list, key);
  }, [names, key, skipIfFired]);
}
