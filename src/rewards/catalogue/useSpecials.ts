import { hasEnded } from '../../lib/hasEnded';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { serverData, useServerData } from '../../lib/useServerData';
import type { ContestOccurrence } from '../Contests';

declare module '../../lib/useServerData' {
  interface ServerData {
    specials: ContestOccurrence[];
  }
}

const key = ['specials'] as const;

/** The drawings that members enter with their points, as long as they run. */
export function useSpecials() {
  const { data, ...list } = useServerData(key, () => Lib.Contests.getContest('specials'), {
    renewOn: ['App.resume'],
  });
  return { data: data?.filter(({ end_at }) => !hasEnded(end_at)), ...list };
}

// By then the server has counted the entry.
Trigger.on(
  'Points.used',
  'useSpecials',
  () => setTimeout(() => serverData.invalidateQueries({ queryKey: key }), 2000),
  undefined,
  false,
  true,
);
