import { useMemo, useRef } from 'react';
import type { OfferModel } from '../../lib/records/OfferModel';

/**
 * So many of the offers, drawn at random. Each keeps its lot while the component shows: a later answer
 * does not shuffle them again.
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
