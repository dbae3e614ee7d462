import { type Tiles, toCome } from '../lib/tiles';

export const tiles = {
  app_battle_live: toCome,
  app_battle_entries: toCome,
  app_battle_winners: toCome,
  app_battle_schedule: toCome,
} satisfies Tiles;
