import type { Loaded } from '../lib/Lib';

/** These modules load when they are first used. */
export const services = {
  GiftCard: () => (require('./GiftCard') as typeof import('./GiftCard')).GiftCard,
  PointsModal: () =>
    (require('./points/PointsModal') as typeof import('./points/PointsModal')).PointsModal,
  PrizeCollection: () =>
    (require('./PrizeCollection') as typeof import('./PrizeCollection')).PrizeCollection,
  RandomReward: () => (require('./RandomReward') as typeof import('./RandomReward')).RandomReward,
  TermsOfUse: () => (require('./TermsOfUse') as typeof import('./TermsOfUse')).TermsOfUse,
};

/** These modules load at the start, because they listen to events. */
export const listeners = {
  Bonus: () => (require('./Bonus') as typeof import('./Bonus')).Bonus,
  Contests: () => (require('./Contests') as typeof import('./Contests')).Contests,
  DailyBonus: () => (require('./DailyBonus') as typeof import('./DailyBonus')).DailyBonus,
  DrawingEntries: () =>
    (require('./drawings/DrawingEntries') as typeof import('./drawings/DrawingEntries'))
      .DrawingEntries,
  Prize: () => (require('./Prize') as typeof import('./Prize')).Prize,
  Redemption: () => (require('./Redemption') as typeof import('./Redemption')).Redemption,
  Reward: () => (require('./Reward') as typeof import('./Reward')).Reward,
};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
