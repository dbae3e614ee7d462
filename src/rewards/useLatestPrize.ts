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
 * A prize as it is now, also after a return to the app: what a screen was handed may be hours old.
 * Nothing when it can't be had any more.
 */
export function useLatestPrize(prize: PrizeRecord) {
  const { id } = prize;
  const { isLoading } = useServerData(['prize', id], () => Lib.Prize.get(id), {
    refreshOn: ['App.resume'],
    enabled: id !== undefined,
  });
  const latest = latestPrizes.of(prize);
  return { prize: latest ? { ...prize, ...latest } : undefined, isLoading };
}
