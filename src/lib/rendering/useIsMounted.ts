import { useEffect, useRef } from 'react';

/** Tells whether the component is still mounted when a response arrives: `if (isMounted.current) …` */
export function useIsMounted() {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return isMounted;
}
