import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';
import type { PrizeRecord, Variant } from '../../rewards/records';
import { usePassed } from './usePassed';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'first cards': PrizeRecord[];
  }
}

const patience = 10_000;

/** The gift cards as they are offered. */
export const useCards = () =>
  useServerData(['first cards'], () => Lib.Prize.giftcards(), { refreshOn: ['App.resume'] });

/**
 * The gift cards that can be a first reward. Earlier steps use this too, so that they are there in
 * time. When they do not come the list is empty, until they do.
 */
export function useFirstCards() {
  const { data, isLoading, ...list } = useCards();
  const isLate = usePassed(patience);
  const none = isLoading && !isLate ? undefined : [];
  return { cards: data?.filter(mayCostFive) ?? none, ...list };
}

/** The $5 value of a card. One whose values are not known may turn out to have none. */
export const fiveDollarsOf = ({ cards }: PrizeRecord): Variant | undefined =>
  cards?.find(({ price }) => Number(price) === 5);

const mayCostFive = (card: PrizeRecord) => !card.cards || fiveDollarsOf(card) !== undefined;
