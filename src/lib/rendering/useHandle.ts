import { useLayoutEffect } from 'react';
import { handles } from '../handles';

type Handles = typeof handles;

/** Publishes a handle while the component is on screen. One that has taken its place stays. */
export function useHandle<Name extends keyof Handles>(name: Name, value: Handles[Name]) {
  useLayoutEffect(() => {
    if (value === undefined) return;
    handles[name] = value;
    return () => {
      if (handles[name] === value) delete handles[name];
    };
  }, [name, value]);
}
