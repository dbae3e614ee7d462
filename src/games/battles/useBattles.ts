import { useEffect } from 'react';
import { Lib } from '../../lib/Lib';
import { limit } from '../../lib/limit';
import { TimeHelper } from '../../lib/TimeHelper';
import { Trigger } from '../../lib/Trigger';
import { useServerData } from '../../lib/useServerData';
import type { BattleRecord } from './records';

declare module '../../lib/useServerData' {
  interface ServerData {
    battles: BattleRecord[];
  }
}

declare module '../../lib/Trigger' {
  interface Events {
    /** An hour has passed, and its battles with it. */
    'Battle.ended': undefined;
  }
}

/** The server's clock may be a little behind. */
const patience = 2000;

/** All who show battles wait for the same hour. */
const tellEnd = limit(1000, 'first', () => Trigger.fire('Battle.ended'));

/** The battles of this hour, and when it ends. The next ones come by themselves. */
export function useBattles() {
  const battles = useServerData(['battles'], () => Lib.Battle.all(), {
    renewOn: ['App.resume', 'Battle.ended', 'Battle.changed'],
  });
  const end = TimeHelper.endOfHour(new Date(Date.now() - patience));
  const time = end.getTime();
  useEffect(() => {
    const next = setTimeout(tellEnd, time + patience - Date.now());
    return () => clearTimeout(next);
  }, [time]);
  return { ...battles, end };
}
