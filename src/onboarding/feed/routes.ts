/*
 * Maps route names to the screens of this feature. A screen's module is required when its load
 * function runs, so importing this table doesn't pull the screens in.
 */
import type { Routes } from '../../lib/routes';

/**
 * Several names can lead to one component, so renaming a component means changing each entry that
 * loads it. The closing "as const satisfies Routes" checks the entries against the shared type but
 * keeps the exact names and literals for type inference.
 */
export const routes = {
  elite_tile: { load: () => require('./Elite').Elite },
  elite_details: { load: () => require('./EliteDetails').EliteDetails },
  elite_joined: { load: () => require('./EliteJoined').EliteJoined, transition: 'scale' },
  onboarding2: { load: () => require('./steps/Onboarding2Layout').Onboarding2Layout },
  onboarding2_redeem: { load: () => require('./steps/Onboarding2Cards').Onboarding2RedeemScreen },
  elite_rewards: { load: () => require('./steps/EliteRewards').EliteRewardsScreen },
  onboarding_feed: { load: () => require('./steps/OnboardingFeed').OnboardingFeed },
  onboarding_feed_hof: { load: () => require('./steps/OnboardingFeed').OnboardingFeedHof },
  onboarding_feed_elite: {
    load: () => require('./steps/OnboardingFeedElite').OnboardingFeedElite1,
  },
  onboarding_feed_elite2: {
    // The shorter name onboarding_feed2 loads this same component, and the pairs for 3, 4 and 5
    // work alike. The first screen has no such second name here.
    load: () => require('./steps/OnboardingFeedElite').OnboardingFeedElite2,
  },
  onboarding_feed2: { load: () => require('./steps/OnboardingFeedElite').OnboardingFeedElite2 },
  onboarding_feed_elite3: {
    load: () => require('./steps/OnboardingFeedElite').OnboardingFeedElite3,
  },
  onboarding_feed3: { load: () => require('./steps/OnboardingFeedElite').OnboardingFeedElite3 },
  onboarding_feed_elite4: {
    load: () => require('./steps/OnboardingFeedElite').OnboardingFeedElite4,
  },
  onboarding_feed4: { load: () => require('./steps/OnboardingFeedElite').OnboardingFeedElite4 },
  onboarding_feed_elite5: {
    load: () => require('./steps/OnboardingFeedElite').OnboardingFeedElite5,
  },
  onboarding_feed5: { load: () => require('./steps/OnboardingFeedElite').OnboardingFeedElite5 },
} as const satisfies Routes;
