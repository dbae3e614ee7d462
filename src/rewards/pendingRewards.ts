import { Lib } from '../lib/Lib';
import { toPoints } from '../lib/records/points';
import { Store } from '../lib/Store';
import { outbox } from '../lib/server/outbox';
import type { RewardOptions, RewardRecord } from './Reward';

declare module '../lib/Store' {
  interface StoredValues {
    /** Pending rewards of earlier versions of the app. */
    'Reward.owed': readonly (PendingReward & { since?: number })[];
  }
}

interface PendingReward {
  points: number;
  options: RewardOptions;
}

const rewards = outbox<PendingReward, RewardRecord>('reward', {
  // The member sees only the first refusal.
  send: ({ points, options }, isRepeated) =>
    Lib.Reward.create(points, isRepeated ? { ...options, graceful: true } : options),
  async find({ points, options }) {
    const history = await Lib.Reward.index();
    return history?.filter(
      (entry) => entry.notes === options.notes && toPoints(entry.points) === points,
    );
  },
  createdAt: ({ date, created_at }) => created_at ?? date,
  onFound: () => Lib.Member.load(),
});

const aWeekAgo = Date.now() - 7 * 24 * 60 * 60_000;
for (const { since = aWeekAgo, ...reward } of Store.get('Reward.owed', [])) {
  rewards.importOlder(reward, since);
}
Store.rm('Reward.owed');

/** Rewards that are retried until the server has decided, even after a restart of the app. */
export const pendingRewards = {
  /**
   * Grants a reward exactly once. Returns whether it was credited, or undefined if it is still pending.
   * Its notes must tell it apart from other rewards in the member's history.
   */
  grant: (
    points: number,
    options: RewardOptions & { notes: string },
  ): Promise<boolean | undefined> => rewards.add({ points, options }),
  isPending: (notes: string): boolean => rewards.has(({ options }) => options.notes === notes),
};
