import { changes } from '../lib/rendering/changes';
import { hasEnded } from '../lib/time/hasEnded';
import { kindOf } from './kindOf';
import type { PrizeRecord, Variant } from './records';

type Id = number | string | undefined;

/** What the servers said last about each prize; null for one that they have no more. */
const latest = new Map<string, { prize: PrizeRecord | null; question: number }>();
let questions = 0;

/**
 * The catalogue holds the prices and knows what is there. What a screen, a choice or an order has in hand
 * may be hours old: it names a prize and its option, and no more.
 */
export const latestPrizes = {
  /** Call it before you ask the servers, and what it returns with each record that comes. */
  ask() {
    questions += 1;
    const question = questions;
    return (id: Id, prize: PrizeRecord | null) => {
      // An answer to a later question may have come before.
      if (question < (latest.get(String(id))?.question ?? 0)) return;
      latest.set(String(id), { prize, question });
      changes.tell();
    };
  },

  /** The same for a list, which may leave out what is known already. */
  async learn<List extends readonly PrizeRecord[] | undefined>(load: () => Promise<List>) {
    const keep = latestPrizes.ask();
    const prizes = await load();
    for (const prize of prizes ?? []) {
      keep(prize.id, { ...latest.get(String(prize.id))?.prize, ...prize });
    }
    return prizes;
  },

  /** The record of today, or the one in hand as long as there is no other; null when the prize is gone. */
  of(prize: PrizeRecord): PrizeRecord | null {
    // An entry that is given away has no price, and may be none of the catalogue's prizes.
    if (prize.earn_points === 0 && !prize.variant) return prize;
    const known = latest.get(String(prize.id));
    return known ? known.prize : prize;
  },

  /** The same for an option; nothing when the catalogue does not tell of it. */
  option(prize: PrizeRecord, option: Variant): Variant | undefined {
    const record = latestPrizes.of(prize) ?? prize;
    return optionsOf(record)?.find(isSame(record, option));
  },

  /** Whether it can be had: the prize is there with this option, and a drawing still runs. */
  has(prize: PrizeRecord): boolean {
    const record = latestPrizes.of(prize);
    if (!record || hasEnded(record.end_at)) return false;
    const { variant } = prize;
    const isNumbered = variant && (kindOf(record) === 'Giftcard' || numberOf(variant));
    // Gear without options is its own only one, and some lists leave them out.
    return !isNumbered || !optionsOf(record) || Boolean(latestPrizes.option(prize, variant));
  },
};

/** All options of a prize, whatever its provider calls them. */
function optionsOf({ cards, sizes, variants, provider_data }: PrizeRecord): Variant[] | undefined {
  const { sizes: otherSizes, variants: otherVariants } = provider_data ?? {};
  const lists = [cards, sizes, variants, otherSizes, otherVariants].filter((list) => list != null);
  return lists.length ? lists.flat() : undefined;
}

const numberOf = ({ sku, id }: Variant) => sku ?? id;

/** The values of a gift card share their number: there the dollars tell, which elsewhere may change. */
function isSame(prize: PrizeRecord, option: Variant) {
  if (kindOf(prize) === 'Giftcard') {
    return ({ price }: Variant) => Number(price) === Number(option.price);
  }
  const number = numberOf(option);
  return (other: Variant) => number !== undefined && numberOf(other) === number;
}
