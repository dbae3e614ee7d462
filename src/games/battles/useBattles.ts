import { useEffect, useState } from 'react';
import { Lib } from '../../lib/Lib';
import { TimeHelper } from '../../lib/TimeHelper';
import { serverData, useServerData } from '../../lib/useServerData';
import { useTrigger } from '../../lib/useTrigger';
import type { BattleRecord } from './records';

declare module '../../lib/useServerData' {
  interface ServerData {
    battles: BattleRecord[];
  }
}

const key = ['battles'] as const;

/** The server's clock may be a little behind. */
const patience = 2000;

/** The battles of this hour, and when it ends. The next ones come by themselves. */
export function useBattles() {
  const battles = useServerData(key, () => Lib.Battle.all(), {
    renewOn: ['App.resume', 'Battle.changed'],
  });
  const [end, setEnd] = useState(TimeHelper.endOfHour);

  useEffect(() => {
    const next = setTimeout(
      () => {
        setEnd(TimeHelper.endOfHour());
        // Whoever else shows them shares the request.
        serverData.invalidateQueries({ queryKey: key }, { cancelRefetch: false });
      },
      end.getTime() + patience - Date.now(),
    );
    return () => clearTimeout(next);
  }, [end]);
  // As long as the app is away its timers may stand.
  useTrigger(
    'App.resume',
    () => {
      if (Date.now() > end.getTime() + patience) setEnd(TimeHelper.endOfHour());
    },
    { skipIfFired: true },
  );
  return { ...battles, end };
}
