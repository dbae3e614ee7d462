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

/** The gift cards of the catalogue, in pages of 40 with the most popular cards of each first. */
export function useGiftCards() {
  const { data, ...list } = useServerPages(['gift cards'], loadPage, {
    refreshOn: ['Prize.chosen'],
  });
  return { cards: data?.filter(({ earn_points }) => earn_points !== 0), ...list };
}

/** Each page is sorted by itself. Otherwise, new cards would appear above those that the member sees. */
async function loadPage(page: number) {
  const cards = await Lib.Prize.giftcards(page);
  return cards?.sort((a, b) => toPoints(b.redemption_count) - toPoints(a.redemption_count));
}

/** Searches the names of the cards for a regular expression. */
export function findCards(cards: readonly PrizeRecord[], query: string) {
  if (!query) return cards;
  try {
    const pattern = new RegExp(query, 'i');
    return cards.filter(({ name }) => name && pattern.test(decodeHtml(name)));
  } catch {
    // The query is not a valid expression, such as "(".
    return [];
  }
}
