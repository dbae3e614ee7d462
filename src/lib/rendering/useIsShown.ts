import { useEffect, useRef } from 'react';

/** Tells whether the component is still mounted when a response arrives: `if (isShown.current) …` */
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
