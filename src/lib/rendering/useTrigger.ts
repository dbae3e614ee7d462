import { useEffect, useId, useRef } from 'react';
import { type EventName, type Events, Trigger } from '../Trigger';

interface Options {
  /** Also calls the listener when the component mounts. */
  startNow?: boolean;
}

/**
 * Listens to events while the component is mounted. Each instance has its own key, so that the same tile can
 * be shown in two rooms.
 */
export function useTrigger<Name extends EventName>(
  events: Name | readonly Name[],
  listener: (data?: Events[Name]) => void,
  { startNow = false }: Options = {},
) {
  const key = useId();
  const latest = useRef(listener);
  latest.current = listener;
  const names = [events].flat().join();

  useEffect(() => {
    const list = names.split(',') as Name[];
    Trigger.on(list, key, (data) => latest.current(data), undefined, false, true);
    if (startNow) latest.current();
    return () => Trigger.remove(list, key);
  }, [names, key, startNow]);
}
