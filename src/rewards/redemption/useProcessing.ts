import { useState } from 'react';
import { Lib } from '../../lib/Lib';
import type { RedemptionDraft } from '../records';
import { usePolledData } from './usePolledData';

/** Returns the order that is being built. If there is none, it starts one for the chosen prize. */
export function useProcessing(): RedemptionDraft | undefined {
  const [known] = useState(Lib.Redemption.processing);
  const started = usePolledData(async () => known ?? Lib.Redemption.open());
  return known ?? started;
}
