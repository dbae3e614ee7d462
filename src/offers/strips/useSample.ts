import { useMemo, useRef } from 'react';
import type { OfferModel } from '../../lib/records/OfferModel';

/**
 * A random sample of the offers. Each offer keeps its random number while the component is mounted, so a
 * later response doesn't shuffle them again.
 */
export function useSample(offers: readonly OfferModel[] | undefined, size: number) {
  const lots = useRef(new Map<unknown, number>()).current;
  return useMemo(() => {
    const lotOf = ({ id }: OfferModel) => {
      const lot = lots.get(id) ?? Math.random();
      lots.set(id, lot);
      return lot;
    };
    return offers && [...offers].sort((a, b) => lotOf(a) - lotOf(b)).slice(0, size);
  }, [offers, size, lots]);
}
