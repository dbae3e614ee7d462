import { useEffect } from 'react';
import { Lib } from '../Lib';
import type { EventProperties } from './Event';

/**
 * Tracks that a screen was viewed, once each time it is opened, with its properties at that time. Without a
 * name, nothing is tracked.
 */
export function useViewed(name: string | undefined, data?: EventProperties) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the properties at the opening are tracked
  useEffect(() => {
    if (name) Lib.Event.track(name, data);
  }, [name]);
}
