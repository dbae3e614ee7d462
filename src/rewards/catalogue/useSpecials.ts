import { Lib } from '../../lib/Lib';
import { type Options, serverData, useServerData } from '../../lib/server/useServerData';
import { Trigger } from '../../lib/Trigger';
import { hasEnded } from '../../lib/time/hasEnded';
import type { ContestOccurrence } from '../Contests';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    specials: ContestOccurrence[];
  }
}

const key = ['specials'] as const;

/** The current special contests, which members enter with points. */
export function useSpecials(options?: Pick<Options, 'enabled'>) {
  const { data, ...list } = useServerData(key, () => Lib.Contests.getContest('specials'), options);
  return { data: data?.filter(({ end_at }) => !hasEnded(end_at)), ...list };
}

// After 2 seconds, the server has counted the entry.
Trigger.on(
  'Points.used',
  'useSpecials',
  () => setTimeout(() => serverData.invalidateQueries({ queryKey: key }), 2000),
  undefined,
  false,
  true,
);
