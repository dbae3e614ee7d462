import type { Tiles } from '../lib/tiles';

export const tiles = {
  app_battle_live: { load: () => require('./battles/AppBattleLiveTile').AppBattleLiveTile },
  app_battle_entries: {
    load: () => require('./battles/AppBattleEntriesTile').AppBattleEntriesTile,
  },
  app_battle_winners: {
    load: () => require('./battles/AppBattleWinnersTile').AppBattleWinnersTile,
  },
  app_battle_schedule: {
    load: () => require('./battles/AppBattleScheduleTile').AppBattleScheduleTile,
  },
} as const satisfies Tiles;
