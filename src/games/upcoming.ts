declare module '../lib/Lib' {
  interface Upcoming {
    Battle: {
      /** The battles of this hour; nothing when they don't come. */
      all(): Promise<BattleRecord[] | undefined>;
    };
  }
}

/** A contest in an app that lasts for an hour. */
export interface BattleRecord {
  id?: number;
  title?: string;
  icon?: string;
  /** The jackpot. */
  reward_points?: number;
}
