import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { useServerPages } from '../../lib/server/useServerPages';
import { decodeHtml } from '../../ui/decodeHtml';
import type { PrizeRecord } from '../records';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'gift cards': PrizeRecord[];
  }
}

/** The gift cards of the catalogue, those first that members order most. There are 40 on a page. */
export function useGiftCards() {
  const { data, ...list } = useServerPages(['gift cards'], (page) => Lib.Prize.giftcards(page), {
    refreshOn: ['App.resume', 'Prize.chosen'],
  });
  return { cards: data && inOrder(data), ...list };
}

const inOrder = (cards: readonly PrizeRecord[]) =>
  cards
    .filter(({ earn_points }) => earn_points !== 0)
    .sort((a, b) => toPoints(b.redemption_count) - toPoints(a.redemption_count));

/** Those whose names hold the pattern; all without one. */
export function findCards(cards: readonly PrizeRecord[], query: string) {
  if (!query) return cards;
  try {
    const pattern = new RegExp(query, 'i');
    return cards.filter(({ name }) => name && pattern.test(decodeHtml(name)));
  } catch {
    // "(" is no pattern, and no card's name either.
    return [];
  }
}
