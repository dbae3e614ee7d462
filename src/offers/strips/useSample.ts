import { useMemo, useRef } from 'react';
import type { OfferModel } from '../../lib/records/OfferModel';

/**
 * A random sample of the offers. Each offer keeps its random number while the component is mounted, so a
 * later response doesn't shuffle them again.
 */
export function useSample(offers: readonly OfferModel[] | undefined, size: number) {
  const randomNumbers = useRef(new Map<unknown, number>()).current;
  return useMemo(() => {
    const randomNumberOf = ({ id }: OfferModel) => {
      const number = randomNumbers.get(id) ?? Math.random();
      randomNumbers.set(id, number);
      return number;
    };
    return (
      offers && [...offers].sort((a, b) => randomNumberOf(a) - randomNumberOf(b)).slice(0, size)
    );
  }, [offers, size, randomNumbers]);
}
