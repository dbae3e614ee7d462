import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Lib } from '../../lib/Lib';
import { limit } from '../../lib/limit';
import { serverData } from '../../lib/server/useServerData';
import { Trigger } from '../../lib/Trigger';
import { phoneDelay } from './phoneDelay';
import type { BattleRecord } from './records';

declare module '../../lib/Trigger' {
  interface Events {
    /** A player has played a turn in the battle on screen. */
    'Battle.changed': undefined;
  }
}

const changed = 'Battle.changed';

/**
 * The server sends an event for each turn of each player, so several of them cause only one refresh. It waits for
 * a request that is still running, because another refresh would cancel it.
 */
const reportChange = limit(phoneDelay, 'latest', (): void => {
  if (isLoading()) reportChange();
  else Trigger.fire(changed);
});

const isLoading = () =>
  serverData.isFetching({ predicate: ({ meta }) => meta?.refreshOn?.includes(changed) ?? false }) >
  0;

/** Listens to the turns of a battle while its screen is in front. Returns when it last changed. */
export function useBattleChanges({ id }: BattleRecord): Date {
  const [changed_at, setChangedAt] = useState(() => new Date());
  const isFocused = useIsFocused();
  // Undefined while the app is in the background.
  const connection = Lib.Pusher.base;
  useEffect(() => {
    if (!connection || !isFocused) return;
    const channel = `battle-${id}`;
    connection.subscribe(channel).bind('leaderboard_change', () => {
      Lib.Developer.toastMessage('Pusher: leaderboard_change');
      setChangedAt(new Date());
      reportChange();
    });
    return () => connection.unsubscribe(channel);
  }, [connection, isFocused, id]);
  return changed_at;
}
