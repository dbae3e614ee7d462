/*
 * Maps the name of each sports screen to a function that loads its component. A screen's module is
 * required only when its `load` runs, not when this table is read. `RacingSection` passes two of
 * these names to the router, so they have to change together.
 */
import type { Routes } from '../lib/routes';

/**
 * The component is read from the module by name, so an export that is renamed has to be renamed
 * here too. `satisfies` checks the table against `Routes`, while `as const` keeps the exact names
 * in `needs`.
 */
export const routes = {
  myteam: { load: () => require('./MyTeam').MyTeam },
  roster: { load: () => require('./RosterList').RosterList },
  schedule: { load: () => require('./TeamSchedule').TeamSchedule },
  game_detail: { load: () => require('./GameDetail').GameDetail, needs: ['game'] },
  playerdetail: { load: () => require('./PlayerDetail').PlayerDetail, needs: ['player'] },
  my_favorites: { load: () => require('./MyFavorites').MyFavorites },
  team_selector: { load: () => require('./TeamSelector').TeamSelector, needs: ['program_ids'] },
  sports: { load: () => require('./Sports').Sports },
  teams: { load: () => require('./Teams').Teams },
  nearby_teams: { load: () => require('./NearbyTeams').NearbyTeams },
  schedule_carousel: { load: () => require('./UpcomingGame').UpcomingGameScreen },
  roster_carousel: { load: () => require('./RosterCarousel').RosterCarouselScreen },
  feed_player: { load: () => require('./FavoritePlayerTile').FavoritePlayerScreen },
  standings_season: { load: () => require('./StandingsWidget').StandingsWidgetScreen },
  nascar_schedule: { load: () => require('./racing/NascarSchedule').NascarScheduleScreen },
  nascar_standings: { load: () => require('./racing/NascarStandings').NascarStandingsScreen },
  nascar_driver: { load: () => require('./racing/NascarDriver').NascarDriver, needs: ['driver'] },
} as const satisfies Routes;
