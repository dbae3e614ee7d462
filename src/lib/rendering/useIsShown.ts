import { useEffect, useRef } from 'react';

/** Tells an answer that comes late whether the component is still there: `if (isShown.current) …` */
export function useIsShown() {
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return isShown;
}
