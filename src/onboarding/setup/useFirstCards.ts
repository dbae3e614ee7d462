import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';
import type { PrizeRecord, Variant } from '../../rewards/records';
import { usePassed } from './usePassed';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'first cards': PrizeRecord[];
  }
}

const loadingTime = 10_000;

/** Loads the gift cards of the catalogue. */
export const useCards = () => useServerData(['first cards'], () => Lib.Prize.giftcards());

/**
 * Loads the gift cards that can be a first reward. Earlier steps use this hook too, so that the cards are
 * cached when they are needed. If loading takes too long, the list is empty meanwhile.
 */
export function useFirstCards() {
  const { data, isLoading, ...list } = useCards();
  const isLate = usePassed(loadingTime);
  const none = isLoading && !isLate ? undefined : [];
  return { cards: data?.filter(mayCostFive) ?? none, ...list };
}

/** Returns the $5 version of a gift card, if it has one. */
export const fiveDollarsOf = ({ cards }: PrizeRecord): Variant | undefined =>
  cards?.find(({ price }) => Number(price) === 5);

const mayCostFive = (card: PrizeRecord) => !card.cards || fiveDollarsOf(card) !== undefined;
