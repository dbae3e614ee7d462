import { type Routes, toCome } from '../lib/routes';

export const routes = {
  nascar_driver: { needs: ['driver'] },
  nascar_schedule: toCome,
  nascar_standings: toCome,
  roster_carousel: toCome,
  schedule_carousel: toCome,
  myteam: toCome,
  playerdetail: { needs: ['player'] },
  schedule: toCome,
  roster: toCome,
  feed_player: toCome,
  sports: toCome,
  teams: toCome,
  my_favorites: toCome,
  nearby_teams: toCome,
  standings_season: toCome,
  game_detail: { needs: ['game'] },
  team_selector: { needs: ['program_ids'] },
} satisfies Routes;
