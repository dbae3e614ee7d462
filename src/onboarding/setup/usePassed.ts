import { useEffect, useState } from 'react';

/** Turns true when the component has been there for so many milliseconds. */
export function usePassed(time: number): boolean {
  const [hasPassed, setPassed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setPassed(true), time);
    return () => clearTimeout(timer);
  }, [time]);
  return hasPassed;
}
