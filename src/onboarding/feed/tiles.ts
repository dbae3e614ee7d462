import type { Tiles } from '../../lib/tiles';

export const tiles = {
  onboarding_challenge: {
    load: () => require('./OnboardingChallengeTile').OnboardingChallengeTile,
  },
  onboarding_steps: { load: () => require('./OnboardingStepsTile').OnboardingStepsTile },
  onboarding_prize: { load: () => require('./OnboardingPrizeTile').OnboardingPrizeTile },
  onboarding_elite: { load: () => require('./OnboardingEliteTile').OnboardingEliteTile },
} as const satisfies Tiles;
