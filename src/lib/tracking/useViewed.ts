import { useEffect } from 'react';
import { Lib } from '../Lib';
import type { EventProperties } from './Event';

/**
 * Counts that the member sees this: once for each time it opens, with what it knew then. Without a
 * name nothing is counted.
 */
export function useViewed(name: string | undefined, data?: EventProperties) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: it tells how the view began
  useEffect(() => {
    if (name) Lib.Event.track(name, data);
  }, [name]);
}
