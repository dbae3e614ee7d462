import { useReducer } from 'react';
import type { EventName } from './Trigger';
import { useTrigger } from './useTrigger';

/** Draws the component anew each time one of the events fires, and when the returned function is called. */
export function useRedraw(events: EventName | readonly EventName[]): () => void {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useTrigger(events, redraw, { skipIfFired: true });
  return redraw;
}
