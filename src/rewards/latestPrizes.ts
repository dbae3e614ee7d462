import { changes } from '../lib/rendering/changes';
import { hasEnded } from '../lib/time/hasEnded';
import { kindOf } from './kindOf';
import type { PrizeRecord, Variant } from './records';

/** The latest record of each prize, by its key; null for a prize that is gone. */
const latest = new Map<string, { prize: PrizeRecord | null; request: number }>();
let requests = 0;

/**
 * The latest price and options of each prize, and whether it is still in the catalogue. Screens, choices and
 * orders may hold records that are hours old, so read the current values here.
 */
export const latestPrizes = {
  /** Call this before a request. It returns a function that stores a record of the response. */
  beginRequest() {
    requests += 1;
    const request = requests;
    return (prize: PrizeRecord, isGone = false) => {
      const key = keyOf(prize);
      // The response to a later request may have come first.
      if (request < (latest.get(key)?.request ?? 0)) return;
      latest.set(key, { prize: isGone ? null : prize, request });
      changes.notify();
    };
  },

  /** Loads a list of prizes and keeps its records. Fields that it lacks keep their known values. */
  async load<List extends readonly PrizeRecord[] | undefined>(load: () => Promise<List>) {
    const store = latestPrizes.beginRequest();
    const prizes = await load();
    for (const prize of prizes ?? []) store({ ...latest.get(keyOf(prize))?.prize, ...prize });
    return prizes;
  },

  /** The latest record of a prize, or the given one when there is no other; null when the prize is gone. */
  of(prize: PrizeRecord): PrizeRecord | null {
    // A free entry stays free, whatever the drawing costs.
    if (prize.earn_points === 0 && !prize.variant) return prize;
    const known = latest.get(keyOf(prize));
    return known ? known.prize : prize;
  },

  /** The latest record of an option; undefined when the catalogue doesn't list it. */
  option(prize: PrizeRecord, option: Variant): Variant | undefined {
    const record = latestPrizes.of(prize) ?? prize;
    return optionsOf(record)?.find(isSame(record, option));
  },

  /** Whether the prize can still be ordered with its option, or the drawing still runs. */
  has(prize: PrizeRecord): boolean {
    const record = latestPrizes.of(prize);
    if (!record || hasEnded(record.end_at)) return false;
    const { variant } = prize;
    const isNumbered = variant && (kindOf(record) === 'Giftcard' || numberOf(variant));
    // Gear may have no options, and some lists leave them out.
    return !isNumbered || !optionsOf(record) || Boolean(latestPrizes.option(prize, variant));
  },
};

/** A gift card, gear and a drawing may have the same id. */
const keyOf = (prize: PrizeRecord) => `${kindOf(prize)} ${prize.id}`;

/** All options of a prize. Their field depends on the provider. */
function optionsOf({ cards, sizes, variants, provider_data }: PrizeRecord): Variant[] | undefined {
  const { sizes: otherSizes, variants: otherVariants } = provider_data ?? {};
  const lists = [cards, sizes, variants, otherSizes, otherVariants].filter((list) => list != null);
  return lists.length ? lists.flat() : undefined;
}

const numberOf = ({ sku, id }: Variant) => sku ?? id;

/** All values of a gift card have the same number, so they are compared by their price in dollars. */
function isSame(prize: PrizeRecord, option: Variant) {
  if (kindOf(prize) === 'Giftcard') {
    return ({ price }: Variant) => Number(price) === Number(option.price);
  }
  const number = numberOf(option);
  return (other: Variant) => number !== undefined && numberOf(other) === number;
}
