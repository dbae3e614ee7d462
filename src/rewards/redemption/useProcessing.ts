import { useState } from 'react';
import { Lib } from '../../lib/Lib';
import type { RedemptionDraft } from '../records';
import { useAnswer } from './useAnswer';

/** The order that is being built, for the older forms. Without one, an order of the chosen prize begins. */
export function useProcessing(): RedemptionDraft | undefined {
  const [known] = useState(Lib.Redemption.processing);
  const begun = useAnswer(async () => known ?? Lib.Redemption.open());
  return known ?? begun;
}
