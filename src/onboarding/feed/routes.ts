import { type Routes, toCome } from '../../lib/routes';

export const routes = {
  elite_tile: toCome,
  elite_rewards: toCome,
  onboarding_feed: toCome,
  onboarding_feed_elite: toCome,
  onboarding_feed_elite2: toCome,
  onboarding_feed_elite3: toCome,
  onboarding_feed_elite4: toCome,
  onboarding_feed_elite5: toCome,
  onboarding_feed2: toCome,
  onboarding_feed3: toCome,
  onboarding_feed4: toCome,
  onboarding_feed5: toCome,
  onboarding_feed_hof: toCome,
  onboarding2: toCome,
  onboarding2_redeem: toCome,
  elite_details: toCome,
  elite_joined: { transition: 'scale' },
} satisfies Routes;
