import type { Routes, RoutesToCome } from '../lib/routes';

export const routes = {} as const satisfies Routes;

/** Screens that are opened already and still to be built: until then a plain page shows. */
export const toCome = {
  nascar_driver: { needs: ['driver'] },
  nascar_schedule: {},
  nascar_standings: {},
  roster_carousel: {},
  schedule_carousel: {},
  myteam: {},
  playerdetail: { needs: ['player'] },
  schedule: {},
  roster: {},
  feed_player: {},
  sports: {},
  teams: {},
  my_favorites: {},
  nearby_teams: {},
  standings_season: {},
  game_detail: { needs: ['game'] },
  team_selector: { needs: ['program_ids'] },
} as const satisfies RoutesToCome;
