import { useReducer } from 'react';

/** Draws the component anew after what no event tells of, like the end of a countdown. */
export function useRedraw(): () => void {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  return redraw;
}
