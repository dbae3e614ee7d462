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
        .sort((one, other) => randomNumberOf(one) - randomNumberOf(other))
        .slice(0, 5);
    },
    { refreshOn: ['Subscription.changed'], refreshOnMount: false, enabled },
  );

/** A random number for each player. Keeping it prevents later responses from changing the order. */
const randomNumbers = new Map<unknown, number>();

function randomNumberOf({ slug }: PlayerRecord) {
  const number = randomNumbers.get(slug) ?? Math.random();
  randomNumbers.set(slug, number);
  return number;
}
