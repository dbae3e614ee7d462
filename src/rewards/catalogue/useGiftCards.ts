import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/points';
import { useServerData } from '../../lib/useServerData';
import { decodeHtml } from '../../ui/decodeHtml';
import type { PrizeRecord } from '../records';

/** The gift cards of the catalogue, those first that members order most. */
export const useGiftCards = () =>
  useServerData(['gift_cards'], loadCards, { renewOn: ['Prize.chosen'] });

async function loadCards(): Promise<PrizeRecord[] | undefined> {
  const cards = await Lib.Prize.giftcards();
  return cards
    ?.filter(({ earn_points }) => earn_points !== 0)
    .sort((a, b) => toPoints(b.redemption_count) - toPoints(a.redemption_count));
}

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
