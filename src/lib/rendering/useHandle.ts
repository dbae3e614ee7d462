import { useLayoutEffect } from 'react';
import { handles } from '../handles';

type Handles = typeof handles;

/** Publishes a handle while the component is mounted, unless another component has replaced it. */
export function useHandle<Name extends keyof Handles>(name: Name, value: Handles[Name]) {
  useLayoutEffect(() => {
    if (value === undefined) return;
    handles[name] = value;
    return () => {
      if (handles[name] === value) delete handles[name];
    };
  }, [name, value]);
}
