import { Lib } from '../lib/Lib';
import { toPoints } from '../lib/records/points';
import { Store } from '../lib/Store';
import { outbox } from '../lib/server/outbox';
import type { RewardOptions, RewardRecord } from './Reward';

declare module '../lib/Store' {
  interface StoredValues {
    /** Where earlier versions of the app kept what was owed. */
    'Reward.owed': readonly (PendingReward & { since?: number })[];
  }
}

interface PendingReward {
  points: number;
  options: RewardOptions;
}

const rewards = outbox<PendingReward, RewardRecord>('reward', {
  // The first refusal is told, later ones are no news.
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

/** Rewards that outlast a lost answer and the end of the app. */
export const pendingRewards = {
  /**
   * Gives what was earned once and for good. Answers whether it was credited, and nothing when it comes
   * later. The member's history tells it from other rewards by its notes.
   */
  grant: (
    points: number,
    options: RewardOptions & { notes: string },
  ): Promise<boolean | undefined> => rewards.add({ points, options }),
  isPending: (notes: string): boolean => rewards.has(({ options }) => options.notes === notes),
};
