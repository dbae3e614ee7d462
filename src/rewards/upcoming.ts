import type { PrizeVariant } from '../lib/records';

declare module '../lib/handles' {
  interface Handles {
    /** The bonus that runs at the moment. */
    bonus?: Record<string, unknown> | null;
  }
}

declare module '../lib/Lib' {
  interface Upcoming {
    Prize: {
      /** The member's chosen prize, or null. */
      current: ChosenPrize | null;
      init(): void;
      /** The chosen prize; without `id` when there is none. */
      chosen(): ChosenPrize;
      /** How much of the chosen prize is earned, in percent. */
      progress(): number;
      /** Address of the chosen prize's picture; empty without one. */
      image(): string;
      can_redeem(): boolean;
      redeem(prize?: ChosenPrize): void;
      reset(): void;
      /** Answers whether the server has forgotten the member's choice. */
      remove(): Promise<boolean>;
      auto_choose_prize_by_id(id: number): void;
    };
    Redemption: { start(prize: ChosenPrize): void };
    Bonus: { find(id: number | string): Promise<BonusCount | null> };
  }
}

export interface ChosenPrize {
  id?: number;
  prize_type?: string;
  name?: string;
  title?: string;
  points?: number;
  image?: string;
  variant?: PrizeVariant;
}

export interface BonusCount {
  event_count?: number;
  event_counter?: number;
}
