import { useReducer } from 'react';

/** Re-renders the component after changes without an event, such as the end of a countdown. */
export function useRerender(): () => void {
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  return rerender;
}
