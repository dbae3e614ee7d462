import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Lib } from '../../lib/Lib';
import { limit } from '../../lib/limit';
import { serverData } from '../../lib/server/useServerData';
import { Trigger } from '../../lib/Trigger';
import type { BattleRecord } from './records';

declare module '../../lib/Trigger' {
  interface Events {
    /** Somebody has played a turn in the battle on screen. */
    'Battle.changed': undefined;
  }
}

const changed = 'Battle.changed';

/**
 * Each turn of each player is told: together they ask the server once. A slow answer is waited for, as
 * asking again would drop it.
 */
const tell = limit(2000, 'first and latest', (): void => {
  if (isAsking()) tell();
  else Trigger.fire(changed);
});

const isAsking = () =>
  serverData.isFetching({ predicate: ({ meta }) => meta?.refreshOn?.includes(changed) ?? false }) >
  0;

/** Listens to a battle while its screen is in front. Answers when it has changed last. */
export function useBattleChanges({ id }: BattleRecord): Date {
  const [changed_at, setChangedAt] = useState(() => new Date());
  const isFocused = useIsFocused();
  // Missing while the app is away, and a new one after it.
  const connection = Lib.Pusher.base;
  useEffect(() => {
    if (!connection || !isFocused) return;
    const channel = `battle-${id}`;
    connection.subscribe(channel).bind('leaderboard_change', () => {
      Lib.Developer.toastMessage('Pusher: leaderboard_change');
      setChangedAt(new Date());
      tell();
    });
    return () => connection.unsubscribe(channel);
  }, [connection, isFocused, id]);
  return changed_at;
}
