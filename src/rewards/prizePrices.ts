import { Lib } from '../lib/Lib';
import { toPoints } from '../lib/records/points';
import { textOf } from '../lib/records/textOf';
import { kindOf } from './kindOf';
import { latestPrizes } from './latestPrizes';
import { pointValue } from './pointValue';
import type { PrizeImage, PrizeRecord, Variant } from './records';

type Price = number | string | null;

/** The prices of prizes, and the member's progress towards them. They are part of `Prize`. */
export const prizePrices = {
  price_to_points(price?: Price, provider?: string): number {
    if (!price) Lib.Developer.warn('prize_model', 'A prize has no price');
    const points = toDollars(price) * pointValue('redeem_points_per_dollar');
    // Printing costs the same for each shirt.
    return provider === 'FanPrint' ? 0.7 * points + 10_000 : points;
  },

  /** Whether the provider is a web shop, whose options have a price in dollars only. */
  provider_is_shopified: (provider?: string) =>
    provider === 'FanPrint' || provider === 'PeanutsAndCrackerJacks',

  /** The points that members earn when they buy the prize in its shop. */
  purchase_points({ provider, price }: PrizeRecord): number {
    if (provider === 'PeanutsAndCrackerJacks') return 5000;
    const perDollar = { FanPrint: 400, Fanatics: 30 }[provider ?? ''] ?? 0;
    return toDollars(price) * perDollar;
  },

  /** Returns one option of a prize, by default the first one. */
  variant(prize: PrizeRecord, index = 0): Variant | undefined {
    const { provider, variants, cards, sizes } = prize;
    if (prizePrices.provider_is_shopified(provider)) return variants?.[index];
    return provider === 'TangoCard' ? cards?.[index] : sizes?.[index];
  },

  /** The points that a prize costs with an option, by default its own. */
  variant_points(prize: PrizeRecord, variant?: Variant | null, withoutRebate = false): number {
    const points = fullPrice(prize, variant ?? prize.variant);
    return withoutRebate ? points : Math.max(0, points - prizePrices.rebate_points(prize, variant));
  },

  /** The points that the member pays, after rebates. */
  discounted_points: (prize?: PrizeRecord | null, variant?: Variant | null): number =>
    prize ? prizePrices.variant_points(prize, variant) : 0,

  /** The price on badges: 0 when a rebate makes the prize free, undefined when the prize has no price. */
  cost(prize: PrizeRecord): number | undefined {
    const points = prizePrices.discounted_points(prize);
    return points || prizePrices.discount_eligible(prize) ? points : undefined;
  },

  /** Whether a rebate applies to the prize. */
  discount_eligible: (prize?: PrizeRecord | null, variant?: Variant | null): boolean =>
    Lib.Bonus.get_rebates_for_item(prize, variant).length > 0,

  rebate_points: (prize: PrizeRecord, variant?: Variant | null): number =>
    Lib.Bonus.get_rebates_for_item(prize, variant).reduce(
      (sum, { points }) => sum + toPoints(points),
      0,
    ),

  /** The end of the rebate that expires first: "Exp: 3 days". */
  rebate_note(prize: PrizeRecord): string {
    const [next] = Lib.Bonus.get_rebates_for_item(prize).sort(
      (a, b) => Date.parse(a.expires_at ?? '') - Date.parse(b.expires_at ?? ''),
    );
    return `Exp: ${next ? `${next.expires_in} ${next.expires_in_units}` : ''}`;
  },

  /** Returns a prize with one of its options as the chosen one. */
  prize_with_variant(prize: PrizeRecord, variant?: Variant | null): PrizeRecord {
    if (!variant) return prize;
    const label = variant.title || variant.size || `$${variant.price}`;
    const name = `${textOf(prize.name).split(' - ', 1)} - ${label}`;
    const image = pictureOf(prize, variant);
    const points = prizePrices.variant_points(prize, variant);
    const original_points = prizePrices.variant_points(prize, variant, true);
    return {
      ...prize,
      sku: variant.sku,
      points,
      earn_points: points,
      price: variant.price || prize.price,
      image,
      name,
      variant: {
        ...variant,
        original_points,
        discounted: points < original_points,
        image: addressOf(image),
        name,
      },
    };
  },

  /** Returns the prize and its option at their current price. */
  today(prize: PrizeRecord): PrizeRecord {
    const { variant } = prize;
    if (!variant) {
      const points = prizePrices.variant_points(prize);
      return { ...prize, points, earn_points: fullPrice(prize) };
    }
    const option = latestPrizes.option(prize, variant) ?? variant;
    return prizePrices.prize_with_variant({ ...prize, ...latestPrizes.of(prize) }, option);
  },

  /** Adds an option to gear of a web shop that has none: the gear itself. */
  prizeWithForcedVariant(prize: PrizeRecord): PrizeRecord {
    const { provider, variants, provider_data, earn_points, name, price } = prize;
    if (!prizePrices.provider_is_shopified(provider) || variants?.length) return prize;
    const itself = { original_points: earn_points, title: name, price };
    return { ...prize, provider_data: { ...provider_data, variants: [itself] } };
  },

  variant_image: (prize: PrizeRecord, variant: Variant) => addressOf(pictureOf(prize, variant)),

  /** Address of a prize's picture; empty when there is none. Default: the chosen prize. */
  image: (
    prize: PrizeRecord | null | undefined = Lib.Prize.chosen(),
    size: keyof Exclude<PrizeImage, string> = 'medium',
  ): string => addressOf(prize?.image, size),

  /** The member's progress towards the chosen prize, in percent. */
  progress(): number {
    const prize = Lib.Prize.chosen();
    const price = prizePrices.discounted_points(prize);
    // A price of 0 means free with a rebate, and not for sale without one.
    if (price <= 0) return prizePrices.discount_eligible(prize) ? 100 : 0;
    return Math.floor((Math.min(memberPoints(), price) / price) * 100);
  },

  /** Days until the member has so many points, if they reach the daily goal each day. Default: the chosen prize. */
  days_to_earn(points?: number): number {
    const goal = pointValue('daily_goal') || usualGoal;
    const step = pointValue('daily_goal_bonus');
    let remaining = (points ?? prizePrices.discounted_points(Lib.Prize.chosen())) - memberPoints();
    let days = 0;
    for (; days < 4 && remaining > 0; days++) remaining -= (days + 1) * step + goal;
    // From the fifth day on, the bonus stays the same.
    return remaining > 0 ? days + Math.ceil(remaining / (5 * step + goal)) : days;
  },

  can_redeem(): boolean {
    const prize = Lib.Prize.chosen();
    return prize.id !== undefined && prizePrices.discounted_points(prize) < memberPoints();
  },

  is_five_dollar_gift_card: (): boolean => Lib.Prize.current?.variant?.price === 5,
};

/** Without a goal in the settings, no number of days would be enough. */
const usualGoal = 5000;

const memberPoints = () => toPoints(Lib.Member.current.points);

/** Turns "$24.99" into 24.99. */
export const toDollars = (price?: Price) => Number(String(price ?? '').replace(/[^\d.]/g, '')) || 0;

/** The current price in points before rebates. */
function fullPrice(prize: PrizeRecord, variant?: Variant | null): number {
  const option = variant && (latestPrizes.option(prize, variant) ?? variant);
  if (option && prizePrices.provider_is_shopified(prize.provider)) {
    return prizePrices.price_to_points(option.price, prize.provider);
  }
  return toPoints(option?.original_points || option?.earn_points || ownPrice(prize));
}

function ownPrice(prize: PrizeRecord) {
  const { earn_points, points } = latestPrizes.of(prize) ?? prize;
  // The entry to a drawing costs its `points`.
  if (kindOf(prize) === 'Sweepstakes') return points ?? prize.points;
  return earn_points || points || prize.earn_points || prize.points;
}

function pictureOf({ provider, image, all_images }: PrizeRecord, { id }: Variant) {
  const pictures = Array.isArray(all_images) ? all_images : [];
  const own = pictures.find(({ variant_ids }) => id && variant_ids?.includes(id))?.src;
  return (provider !== 'Fanatics' && own) || image;
}

/** Some pictures come in the medium size only. */
const addressOf = (image?: PrizeImage | null, size: keyof Exclude<PrizeImage, string> = 'medium') =>
  (typeof image === 'string' ? image : (image?.[size] ?? image?.medium)) ?? '';
