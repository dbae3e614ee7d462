import { Lib } from '../lib/Lib';
import { toPoints } from '../lib/records/points';
import { outbox } from '../lib/server/outbox';
import type { RewardOptions, RewardRecord } from './Reward';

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
