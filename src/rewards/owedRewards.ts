import { askLater } from '../lib/askLater';
import { Lib } from '../lib/Lib';
import { onOtherAccount } from '../lib/onOtherAccount';
import { Store } from '../lib/Store';
import type { RewardOptions, RewardRecord } from './Reward';

declare module '../lib/Store' {
  interface StoredValues {
    /** What was earned, until a server has decided about it. */
    'Reward.owed': readonly OwedReward[];
  }
}

interface OwedReward {
  points: number;
  options: RewardOptions;
  /** When it was earned. */
  since?: number;
}

/** Those that are being asked for. */
const claimed = new Set<OwedReward>();

/** Rewards that outlast a lost answer and the end of the app. */
export const owedRewards = {
  /**
   * Gives what was earned once and for good: without an answer it is asked for again, also by the next
   * run of the app.
   */
  owe(points: number, options: RewardOptions = {}): Promise<boolean | undefined> {
    const reward = { points, options, since: Date.now() };
    setOwed([...owed(), reward]);
    return claim(reward);
  },
  isOwed: (notes: string): boolean => owed().some(({ options }) => options.notes === notes),

  /** Some may have been credited, and only the answer was lost: they stand in the history by now. */
  async claimOwed(): Promise<void> {
    if (!owed().length) return;
    const history = await Lib.Reward.index({ per_page: 50 });
    if (!history) return askLater('Reward.owed', owedRewards.claimOwed);
    for (const reward of owed()) {
      if (claimed.has(reward)) continue;
      // For the same reason a refusal is no news.
      reward.options.graceful = true;
      if (history.some((entry) => isCreditOf(reward, entry))) {
        settle(reward);
        Lib.Member.load();
      } else claim(reward);
    }
  },
};

const owed = () => Store.get('Reward.owed', []);
const setOwed = (rewards: readonly OwedReward[]) => Store.set('Reward.owed', rewards);

async function claim(reward: OwedReward) {
  claimed.add(reward);
  const isCredited = await Lib.Reward.create(reward.points, reward.options);
  claimed.delete(reward);
  if (isCredited === undefined) askLater('Reward.owed', owedRewards.claimOwed);
  else settle(reward);
  return isCredited;
}

const settle = (reward: OwedReward) => setOwed(owed().filter((other) => other !== reward));

const isCreditOf = ({ points, options, since = 0 }: OwedReward, entry: RewardRecord) =>
  entry.notes === options.notes &&
  entry.points === points &&
  Date.parse(entry.date ?? entry.created_at ?? '') >= since;

onOtherAccount('Reward.owed', () => Store.rm('Reward.owed'));
