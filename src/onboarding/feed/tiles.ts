import { type Tiles, toCome } from '../../lib/tiles';

export const tiles = {
  onboarding_prize: toCome,
  onboarding_challenge: toCome,
  onboarding_elite: toCome,
  onboarding_steps: toCome,
} satisfies Tiles;
