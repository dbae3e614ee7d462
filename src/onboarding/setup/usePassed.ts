import { useEffect, useState } from 'react';

/** Returns true once the component has been mounted for `time` milliseconds. */
export function usePassed(time: number): boolean {
  const [hasPassed, setPassed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setPassed(true), time);
    return () => clearTimeout(timer);
  }, [time]);
  return hasPassed;
}
