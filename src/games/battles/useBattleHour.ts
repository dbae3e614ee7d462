import { useEffect, useState } from 'react';
import { limit } from '../../lib/limit';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { Trigger } from '../../lib/Trigger';
import { TimeHelper } from '../../lib/time/TimeHelper';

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

/** When the battles of this hour end. That is told as long as somebody shows any. */
export function useBattleHour(): Date {
  const [end, setEnd] = useState(TimeHelper.endOfHour);

  useEffect(() => {
    const next = setTimeout(
      () => {
        setEnd(TimeHelper.endOfHour());
        tellEnd();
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
  return end;
}
