import { useMemo, useRef } from 'react';

/**
 * Some of the items in random order, or all of them. Each item keeps its random number while the component is
 * mounted, so a later response doesn't shuffle them again.
 */
export function useSample<Item extends { id?: unknown }>(
  items: readonly Item[] | undefined,
  size?: number,
) {
  const randomNumbers = useRef(new Map<unknown, number>()).current;
  return useMemo(() => {
    const randomNumberOf = ({ id }: Item) => {
      const number = randomNumbers.get(id) ?? Math.random();
      randomNumbers.set(id, number);
      return number;
    };
    return items && [...items].sort((a, b) => randomNumberOf(a) - randomNumberOf(b)).slice(0, size);
  }, [items, size, randomNumbers]);
}
