import { useRef } from 'react';
import { useSelector } from 'react-redux';
import { getMember } from '../../app/state/selectors';
import type { AppState } from '../../app/state/store';

/** One of the features that guide a new member, as the servers know it now. What was known stays. */
export function useOnboardingFeature(name: string) {
  const feature = useSelector((state: AppState) =>
    getMember(state).features?.find(({ slug }) => slug === name),
  );
  const latest = useRef(feature);
  if (feature) latest.current = feature;
  return latest.current;
}
