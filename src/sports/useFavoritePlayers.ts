import { Lib } from '../lib/Lib';
import { useServerData } from '../lib/server/useServerData';
import type { PlayerRecord } from './records';

declare module '../lib/server/useServerData' {
  interface ServerData {
    'favorite players': PlayerRecord[];
  }
}

/** Five random favourite players with pictures. */
export const useFavoritePlayers = (enabled: boolean) =>
  useServerData(
    ['favorite players'],
    async () => {
      const players = await Lib.Subscription.getFavoritePlayers();
      return players
        ?.filter(({ headshot, actionshot }) => headshot && actionshot)
        .sort((one, other) => lotOf(one) - lotOf(other))
        .slice(0, 5);
    },
    { refreshOn: ['Subscription.changed'], refreshOnMount: false, enabled },
  );

/** A random number for each player. Keeping it prevents later responses from changing the order. */
const lots = new Map<unknown, number>();

function lotOf({ slug }: PlayerRecord) {
  const lot = lots.get(slug) ?? Math.random();
  lots.set(slug, lot);
  return lot;
}
