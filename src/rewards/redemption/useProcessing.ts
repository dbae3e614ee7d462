import { useState } from 'react';
import { Lib } from '../../lib/Lib';
import { usePolledData } from './usePolledData';

/** Returns the order that is being built. If there is none, it starts one for the chosen prize. */
export function useProcessing() {
  const [known] = useState(Lib.Redemption.processing);
  const { data, ...loading } = usePolledData(async () => known ?? Lib.Redemption.open());
  return { order: known ?? data, ...loading };
}
