import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/useServerData';
import type { BattleRecord } from './records';
import { useBattleHour } from './useBattleHour';

declare module '../../lib/useServerData' {
  interface ServerData {
    battles: BattleRecord[];
  }
}

/** The battles of this hour, and when it ends. The next ones come by themselves. */
export function useBattles() {
  const end = useBattleHour();
  const battles = useServerData(['battles'], () => Lib.Battle.all(), {
    renewOn: ['App.resume', 'Battle.ended', 'Battle.changed'],
  });
  return { ...battles, end };
}
