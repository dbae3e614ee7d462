import { Lib } from '../lib/Lib';
import { useServerData } from '../lib/server/useServerData';
import { latestPrizes } from './latestPrizes';
import type { PrizeRecord } from './records';

declare module '../lib/server/useServerData' {
  interface ServerData {
    prize: PrizeRecord;
  }
}

/**
 * Returns the latest record of a prize, because the one that a screen was opened with may be hours old.
 * `prize` is undefined when the prize is gone.
 */
export function useLatestPrize(prize: PrizeRecord) {
  const { id } = prize;
  const { isLoading } = useServerData(['prize', id], () => Lib.Prize.get(id), {
    enabled: id !== undefined,
  });
  const latest = latestPrizes.of(prize);
  return { prize: latest ? { ...prize, ...latest } : undefined, isLoading };
}
