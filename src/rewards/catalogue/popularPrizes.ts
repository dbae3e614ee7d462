import { Lib } from '../../lib/Lib';

export const prizeOrder = 'featured, redemption_count desc, points';

/** Gear and gift cards, of each the most wanted ones first; nothing when neither came. */
export async function popularPrizes() {
  const [gear, cards] = await Promise.all(
    ['gear', 'giftcards'].map((scope) => Lib.Prize.scoped({ scope, order: prizeOrder })),
  );
  return gear || cards ? { gear: gear ?? [], cards: cards ?? [] } : undefined;
}
