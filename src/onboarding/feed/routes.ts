import type { Routes, RoutesToCome } from '../../lib/routes';

export const routes = {} as const satisfies Routes;

/** Screens that are opened already and still to be built: until then a plain page shows. */
export const toCome = {
  elite_tile: {},
  elite_rewards: {},
  onboarding_feed: {},
  onboarding_feed_elite: {},
  onboarding_feed_elite2: {},
  onboarding_feed_elite3: {},
  onboarding_feed_elite4: {},
  onboarding_feed_elite5: {},
  onboarding_feed2: {},
  onboarding_feed3: {},
  onboarding_feed4: {},
  onboarding_feed5: {},
  onboarding_feed_hof: {},
  onboarding2: {},
  onboarding2_redeem: {},
  elite_details: {},
  elite_joined: { transition: 'scale' },
} as const satisfies RoutesToCome;
