import { Lib } from '../lib/Lib';
import { useServerData } from '../lib/server/useServerData';
import type { PlayerRecord } from './records';

declare module '../lib/server/useServerData' {
  interface ServerData {
    'favorite players': PlayerRecord[];
  }
}

/** Five of the member's players, drawn at random among those with pictures. */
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

/** Players keep their lots: a later answer does not shuffle them again. */
const lots = new Map<unknown, number>();

function lotOf({ slug }: PlayerRecord) {
  const lot = lots.get(slug) ?? Math.random();
  lots.set(slug, lot);
  return lot;
}
