import { Lib } from '../lib/Lib';
import { onAccountSwitch } from '../lib/onAccountSwitch';
import { useServerData } from '../lib/server/useServerData';
import type { PlayerRecord } from './records';

declare module '../lib/server/useServerData' {
  interface ServerData {
    'feed players': PlayerRecord[];
  }
}

const shown = new Map<unknown, PlayerRecord>();
onAccountSwitch('useFeedPlayer', () => shown.clear());

/** Returns a player for an item of the news feed. Each item has a different player, and always keeps it. */
export function useFeedPlayer(item: unknown, enabled: boolean) {
  const list = useServerData(['feed players'], () => Lib.Subscription.getFeedPlayers(), {
    refreshOn: ['Subscription.changed'],
    refreshOnMount: false,
    enabled,
  });
  const players = list.data;
  if (!shown.has(item) && players?.length) {
    const known = new Set([...shown.values()].map(({ slug }) => slug));
    const next =
      players.find(({ slug }) => !known.has(slug)) ?? players[shown.size % players.length];
    if (next) shown.set(item, next);
  }
  return { player: shown.get(item), list };
}
