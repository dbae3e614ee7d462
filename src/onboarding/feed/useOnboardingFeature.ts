import { useRef } from 'react';
import { Lib } from '../../lib/Lib';

/** Returns an onboarding feature of the member. The last one stays when a later record lacks it. */
export function useOnboardingFeature(name: string) {
  const feature = Lib.Member.current.features?.find(({ slug }) => slug === name);
  const latest = useRef(feature);
  if (feature) latest.current = feature;
  return latest.current;
}
