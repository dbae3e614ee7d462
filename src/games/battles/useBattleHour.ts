import { useEffect, useState } from 'react';
import { limit } from '../../lib/limit';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { serverNow } from '../../lib/server/serverClock';
import { Trigger } from '../../lib/Trigger';
import { battleHour } from './battleHours';
import { phoneDelay } from './phoneDelay';

declare module '../../lib/Trigger' {
  interface Events {
    /** An hour has passed, and its battles with it. */
    'Battle.ended': undefined;
  }
}

/** All components that show battles wait for the same hour. */
const reportEnd = limit(1000, 'first', () => Trigger.fire('Battle.ended'));

/** Returns when the battles of this hour end, by the clock of the servers. */
export function useBattleHour(): Date {
  const [now, setNow] = useState(serverNow);
  const { ends } = battleHour(now);

  useEffect(() => {
    const untilEnd = battleHour(now).ends.getTime() - now;
    const timer = setTimeout(() => {
      setNow(serverNow());
      reportEnd();
    }, untilEnd + phoneDelay);
    return () => clearTimeout(timer);
  }, [now]);
  // Timers may stand still while the app is in the background.
  useTrigger('App.resume', () => setNow(serverNow()));
  return ends;
}
