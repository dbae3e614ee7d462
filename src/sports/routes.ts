import { type Routes, toCome } from '../lib/routes';

export const routes = {
  nascar_driver: toCome,
  nascar_schedule: toCome,
  nascar_standings: toCome,
  roster_carousel: toCome,
  schedule_carousel: toCome,
  myteam: toCome,
  playerdetail: toCome,
  schedule: toCome,
  roster: toCome,
  feed_player: toCome,
  sports: toCome,
  teams: toCome,
  my_favorites: toCome,
  nearby_teams: toCome,
  standings_season: toCome,
  game_detail: toCome,
  team_selector: toCome,
} satisfies Routes;
