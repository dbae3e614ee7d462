import { Lib } from '../../lib/Lib';

export const prizeOrder = 'featured, redemption_count desc, points';

/** Loads gear and gift cards, the most popular first. Undefined when both fail to load. */
export async function popularPrizes() {
  const [gear, cards] = await Promise.all(
    ['gear', 'giftcards'].map((scope) => Lib.Prize.scoped({ scope, order: prizeOrder })),
  );
  return gear || cards ? { gear: gear ?? [], cards: cards ?? [] } : undefined;
}
