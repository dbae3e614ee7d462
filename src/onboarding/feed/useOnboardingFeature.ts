import { useRef } from 'react';
import { Lib } from '../../lib/Lib';

/** One of the features that guide a new member, as the servers know it now. What was known stays. */
export function useOnboardingFeature(name: string) {
  const feature = Lib.Member.current.features?.find(({ slug }) => slug === name);
  const latest = useRef(feature);
  if (feature) latest.current = feature;
  return latest.current;
}
