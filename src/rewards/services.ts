import type { Loaded } from '../lib/Lib';
import type {
  BonusRecord,
  PrizeRecord,
  RedemptionDraft,
  RedemptionRecord,
  Variant,
} from './records';

/** Each loads its module when it is first used. */
export const services = {};

/** These load at the start, because they listen from then on. */
export const listeners = {};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {
    /** What points can be spent on, and what the member is saving for. */
    Prize: {
      current: PrizeRecord | null;
      daily: PrizeRecord | null;
      /** The gift cards that were last loaded. */
      giftcards_cache: readonly PrizeRecord[];

      /** The chosen prize; without `id` when there is none. */
      chosen(): PrizeRecord;
      /** `silent` leaves out the analytics event. A second choice within 2 seconds counts at their end. */
      choose(prize?: PrizeRecord | null, silent?: boolean): void;
      /** Answers whether the server has forgotten the member's choice. */
      remove(): Promise<boolean>;
      reset(): void;
      init(): void;
      /** The prize with one of its options, as it is chosen. */
      prize_with_variant(prize: PrizeRecord, variant?: Variant | null): PrizeRecord;
      auto_choose_prize(ids?: readonly number[]): Promise<PrizeRecord | undefined>;
      auto_choose_prize_by_id(id: number | string): Promise<void>;
      /** Answers whether the card could be chosen. */
      auto_choose_giftcard_by_prize_id(id: number | string): Promise<boolean>;

      /** What it costs after rebates, with the option given or with its own. */
      discounted_points(prize?: PrizeRecord | null, variant?: Variant): number;
      /** What an option costs; with the flag, before rebates. */
      variant_points(prize: PrizeRecord, variant?: Variant, withoutRebate?: boolean): number;
      /** Whether a rebate applies. */
      discount_eligible(prize?: PrizeRecord | null, variant?: Variant): boolean;
      rebate_points(prize: PrizeRecord, variant?: Variant): number;
      /** "Exp: 3 days" */
      rebate_note(prize: PrizeRecord): string;
      price_to_points(price?: number | string | null, provider?: string): number;
      /** What buying it in the shop earns. */
      purchase_points(prize: PrizeRecord): number;
      /** Whether its options come from a shop that prints to order. */
      provider_is_shopified(provider?: string): boolean;
      variant(prize: PrizeRecord, index?: number): Variant | undefined;
      variant_image(prize: PrizeRecord, variant: Variant): string;
      /** The gear, with itself as its option when it has none. */
      prizeWithForcedVariant(prize: PrizeRecord): PrizeRecord;
      /** Address of a prize's picture, by default the chosen one's; "" without one. */
      image(prize?: PrizeRecord | null, size?: 'small' | 'medium' | 'large'): string;

      /** How much of the chosen prize is earned, in percent. */
      progress(): number;
      points_to_go(): number;
      /** For so many points, by default those of the chosen prize. */
      days_to_earn(points?: number): number;
      can_redeem(): boolean;
      is_five_dollar_gift_card(): boolean;

      /** The lists answer nothing when the server gave none. */
      prizes(): Promise<PrizeRecord[] | undefined>;
      scoped(params: object): Promise<PrizeRecord[] | undefined>;
      giftcards(page?: number): Promise<PrizeRecord[] | undefined>;
      gear(params?: {
        provider?: string;
        gender?: string;
        order?: string;
        page?: number;
        q?: string;
        program_ids?: readonly number[];
      }): Promise<PrizeRecord[] | undefined>;
      onboarding_collection_name(): string;
      /** The whole record of one prize. */
      get(id?: number | string): Promise<PrizeRecord | undefined>;

      get_daily(): Promise<PrizeRecord | undefined>;
      daily_progress(): number;
      has_redeemed_daily(): boolean;
      can_redeem_daily(): boolean;
      /** Enters today's drawing; answers whether the member is in. */
      redeem_daily(): Promise<boolean>;
      redeem_daily_prompt(): void;

      /** Starts the order of a prize, by default the chosen one, and opens its first step. */
      redeem(prize?: PrizeRecord): void;
      redeem_label(prize?: PrizeRecord | null): string;
      /** Opens the screen that tells about the prize. */
      goToMoreInfo(prize: PrizeRecord): void;
      /** Opens the shop that sells it. */
      buy(prize: PrizeRecord): Promise<void>;
      setRewardsRoomBadge(): void;
    };

    /** Orders of prizes. */
    Redemption: {
      /** The order that is being built, for a look at it: this starts nothing. */
      processing: RedemptionDraft | null;
      /** The last order that was placed in this run, for its confirmation. */
      placed: RedemptionDraft | null;
      /**
       * Begins an order, or the edit of one whose record is handed over. The newest start wins: the
       * others answer nothing, as does one without the member's data.
       * `onComplete` takes the place of the confirmation; it closes only screens of its own.
       */
      start(
        prize: PrizeRecord,
        attributes?: Partial<RedemptionDraft> | RedemptionRecord,
        onComplete?: () => void,
      ): Promise<RedemptionDraft | undefined>;
      /** For the flow when it opens: the order that a screen has begun, else one for the chosen prize. */
      open(): Promise<RedemptionDraft | undefined>;
      /** For the flow when it closes, and for "CHANGE" (`true`: also an order with a discount). */
      giveUp(evenDiscounted?: boolean): void;
      /** Sends it, tells the member how it went and goes on. Answers whether the server has taken it. */
      save(redemption: RedemptionDraft): Promise<boolean>;
      /** Enters a drawing that costs points: starts and saves in one. */
      enter(sweepstakes: PrizeRecord): Promise<boolean>;
      /** One page of the member's orders; nothing when the server gave none. */
      index(page?: number): Promise<RedemptionRecord[] | undefined>;
      /** Asks the member and cancels. Answers whether it is cancelled; never, if nobody answers. */
      cancel(redemption: RedemptionRecord): Promise<boolean>;
      onServerCreated(message: { redemption_count?: number }): void;
    };

    /** What the messaging service offers for a while: extra points, and rebates on prizes. */
    Bonus: {
      bonuses: readonly BonusRecord[];
      active(): BonusRecord | null;
      /** The event that the active bonus wants, when it is about new apps. */
      active_install(): string | undefined;
      init(): Promise<void>;
      find(id?: number | string): Promise<BonusRecord | undefined>;
      expire(id?: number | string): Promise<BonusRecord | undefined>;
      set(bonus: BonusRecord): void;
      unset(): void;
      onAwarded(bonus: BonusRecord): void;
      /** The rebates that apply to a prize. */
      get_rebates_for_item(prize?: PrizeRecord | null, variant?: Variant): BonusRecord[];
    };
  }
}
