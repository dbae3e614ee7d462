import type { Tiles } from '../lib/tiles';

export const tiles = {} as const satisfies Tiles;

/** Tiles that rooms and feeds list already and that are still to be built. */
export const toCome = [
  'app_battle_live',
  'app_battle_entries',
  'app_battle_winners',
  'app_battle_schedule',
] as const;
