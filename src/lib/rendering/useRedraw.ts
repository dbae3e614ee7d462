import { useReducer } from 'react';

/** Re-renders the component after changes without an event, such as the end of a countdown. */
export function useRedraw(): () => void {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  return redraw;
}
