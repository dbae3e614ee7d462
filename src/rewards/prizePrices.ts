import { Lib } from '../lib/Lib';
import { toPoints } from '../lib/records/points';
import { textOf } from '../lib/records/textOf';
import { kindOf } from './kindOf';
import { latestPrizes } from './latestPrizes';
import { pointValue } from './pointValue';
import type { PrizeImage, PrizeRecord, Variant } from './records';

type Price = number | string | null;

/** What prizes cost, and how far the member is. They are part of `Prize`. */
export const prizePrices = {
  price_to_points(price?: Price, provider?: string): number {
    if (!price) Lib.Developer.warn('prize_model', 'A prize has no price');
    const points = toDollars(price) * pointValue('redeem_points_per_dollar');
    // Printing costs the same for every shirt, so it is added apart.
    return provider === 'FanPrint' ? 0.7 * points + 10_000 : points;
  },

  /** Whether its options come from a web shop: they are told by their price alone. */
  provider_is_shopified: (provider?: string) =>
    provider === 'FanPrint' || provider === 'PeanutsAndCrackerJacks',

  /** What buying it in the shop earns. */
  purchase_points({ provider, price }: PrizeRecord): number {
    if (provider === 'PeanutsAndCrackerJacks') return 5000;
    const perDollar = { FanPrint: 400, Fanatics: 30 }[provider ?? ''] ?? 0;
    return toDollars(price) * perDollar;
  },

  /** One option of a prize. */
  variant(prize: PrizeRecord, index = 0): Variant | undefined {
    const { provider, variants, cards, sizes } = prize;
    if (prizePrices.provider_is_shopified(provider)) return variants?.[index];
    return provider === 'TangoCard' ? cards?.[index] : sizes?.[index];
  },

  /** What a prize costs with an option, by default its own. With the flag, before rebates. */
  variant_points(prize: PrizeRecord, variant?: Variant | null, withoutRebate = false): number {
    const points = fullPrice(prize, variant ?? prize.variant);
    return withoutRebate ? points : Math.max(0, points - prizePrices.rebate_points(prize, variant));
  },

  /** What a member pays. */
  discounted_points: (prize?: PrizeRecord | null, variant?: Variant | null): number =>
    prize ? prizePrices.variant_points(prize, variant) : 0,

  /** The same for the badges: 0 when a rebate makes it free, and nothing for what has no price. */
  cost(prize: PrizeRecord): number | undefined {
    const points = prizePrices.discounted_points(prize);
    return points || prizePrices.discount_eligible(prize) ? points : undefined;
  },

  /** Whether a rebate applies. */
  discount_eligible: (prize?: PrizeRecord | null, variant?: Variant | null): boolean =>
    Lib.Bonus.get_rebates_for_item(prize, variant).length > 0,

  rebate_points: (prize: PrizeRecord, variant?: Variant | null): number =>
    Lib.Bonus.get_rebates_for_item(prize, variant).reduce(
      (sum, { points }) => sum + toPoints(points),
      0,
    ),

  /** When the rebate ends that ends first: "Exp: 3 days". */
  rebate_note(prize: PrizeRecord): string {
    const [next] = Lib.Bonus.get_rebates_for_item(prize).sort(
      (a, b) => Date.parse(a.expires_at ?? '') - Date.parse(b.expires_at ?? ''),
    );
    return `Exp: ${next ? `${next.expires_in} ${next.expires_in_units}` : ''}`;
  },

  /** The prize with one of its options, as members choose it. */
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

  /** A prize with its option, as the catalogue has them today. */
  today(prize: PrizeRecord): PrizeRecord {
    const { variant } = prize;
    if (!variant) {
      const points = prizePrices.variant_points(prize);
      return { ...prize, points, earn_points: fullPrice(prize) };
    }
    const option = latestPrizes.option(prize, variant) ?? variant;
    return prizePrices.prize_with_variant({ ...prize, ...latestPrizes.of(prize) }, option);
  },

  /** The gear with its options; with itself as the only one, when its shop tells none. */
  prizeWithForcedVariant(prize: PrizeRecord): PrizeRecord {
    const { provider, variants, provider_data, earn_points, name, price } = prize;
    if (!prizePrices.provider_is_shopified(provider) || variants?.length) return prize;
    const itself = { original_points: earn_points, title: name, price };
    return { ...prize, provider_data: { ...provider_data, variants: [itself] } };
  },

  variant_image: (prize: PrizeRecord, variant: Variant) => addressOf(pictureOf(prize, variant)),

  /** Address of a prize's picture, by default the chosen one's; empty without one. */
  image: (
    prize: PrizeRecord | null | undefined = Lib.Prize.chosen(),
    size: keyof Exclude<PrizeImage, string> = 'medium',
  ): string => addressOf(prize?.image, size),

  /** How much of the chosen prize is earned, in percent. */
  progress(): number {
    const prize = Lib.Prize.chosen();
    const price = prizePrices.discounted_points(prize);
    // A rebate can make it free. Without a price of its own it is not for sale.
    if (price <= 0) return prizePrices.discount_eligible(prize) ? 100 : 0;
    return Math.floor((Math.min(memberPoints(), price) / price) * 100);
  },

  /** For so many points, by default those of the chosen prize, with the daily bonus of every day. */
  days_to_earn(points?: number): number {
    const goal = pointValue('daily_goal') || usualGoal;
    const step = pointValue('daily_goal_bonus');
    let remaining = (points ?? prizePrices.discounted_points(Lib.Prize.chosen())) - memberPoints();
    let days = 0;
    for (; days < 4 && remaining > 0; days++) remaining -= (days + 1) * step + goal;
    // The bonus grows no more from the fifth day on.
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

/** "$24.99" is 24.99. */
export const toDollars = (price?: Price) => Number(String(price ?? '').replace(/[^\d.]/g, '')) || 0;

/** Points before any rebate, by the catalogue of today. */
function fullPrice(prize: PrizeRecord, variant?: Variant | null): number {
  const option = variant && (latestPrizes.option(prize, variant) ?? variant);
  if (option && prizePrices.provider_is_shopified(prize.provider)) {
    return prizePrices.price_to_points(option.price, prize.provider);
  }
  return toPoints(option?.original_points || option?.earn_points || ownPrice(prize));
}

function ownPrice(prize: PrizeRecord) {
  const { earn_points, points } = latestPrizes.of(prize) ?? prize;
  // A drawing costs what its screen says.
  if (kindOf(prize) === 'Sweepstakes') return points ?? prize.points;
  return earn_points || points || prize.earn_points || prize.points;
}

function pictureOf({ provider, image, all_images }: PrizeRecord, { id }: Variant) {
  const pictures = Array.isArray(all_images) ? all_images : [];
  const own = pictures.find(({ variant_ids }) => id && variant_ids?.includes(id))?.src;
  return (provider !== 'Fanatics' && own) || image;
}

const addressOf = (image?: PrizeImage | null, size: keyof Exclude<PrizeImage, string> = 'medium') =>
  (typeof image === 'string' ? image : image?.[size]) ?? '';
