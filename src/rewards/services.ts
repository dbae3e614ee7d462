import type { Loaded } from '../lib/Lib';

/** Each loads its module when it is first used. */
export const services = {
  GiftCard: () => (require('./GiftCard') as typeof import('./GiftCard')).GiftCard,
};

/** These load at the start, because they listen from then on. */
export const listeners = {
  Bonus: () => (require('./Bonus') as typeof import('./Bonus')).Bonus,
  DailyBonus: () => (require('./DailyBonus') as typeof import('./DailyBonus')).DailyBonus,
  Prize: () => (require('./Prize') as typeof import('./Prize')).Prize,
  Redemption: () => (require('./Redemption') as typeof import('./Redemption')).Redemption,
  Reward: () => (require('./Reward') as typeof import('./Reward')).Reward,
};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
