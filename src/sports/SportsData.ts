import { Lib } from '../lib/Lib';
import { RemoteService } from '../lib/server/RemoteService';
import { isAccepted, listOf, type ServerResponse } from '../lib/server/response';
import type {
  DriverStanding,
  PlayerRecord,
  RosterPlayerRecord,
  ScheduleGameModel,
  Sport,
  SportsTeamRecord,
  StandingsRecord,
} from './records';

const remote = new RemoteService(
  // The service requires both slashes.
  () => `${Lib.Build.remote('sports', 'api') ?? ''}//api/v1/sports_data`,
  () => ({ api_key: Lib.Build.get('SPORTS_API_KEY') }),
);

/** Without a team, the service uses the member's team. */
interface TeamParams {
  team_slug?: string;
}

interface StandingsParams extends TeamParams {
  /** Requests all divisions of the league, not only the one of the team. */
  scope?: 'league';
}

/** The standings of NASCAR are a list of drivers. */
type Standings = StandingsRecord | DriverStanding[];

/**
 * Requests leagues, teams, players and games. Each method returns undefined after a failure, and an empty list or
 * record if the service has no data.
 */
export const SportsData = {
  getSports: async () => listFrom(await remote.get<Sport[]>('/sports')),

  getTeams: async (sport: Sport) =>
    listFrom(await remote.get<SportsTeamRecord[]>('/teams', { sport })),

  getTeamRoster: async (params: TeamParams) =>
    listFrom(await remote.get<RosterPlayerRecord[]>('/team_roster', params)),

  getPlayer: async (player_slug: string) =>
    contentOf(await remote.get<PlayerRecord>('/player', { player_slug })),

  getTeamSchedule: async (params: TeamParams & { all?: boolean }) =>
    listFrom(await remote.get<ScheduleGameModel[]>('/schedule', params)),

  /** The team's current game, or its next one. */
  currentGame: async (params: TeamParams) =>
    contentOf(await remote.get<ScheduleGameModel>('/current_game', params)),

  /** The standings of this season. If there are none yet, it returns those of the last season. */
  async getStandings(params: StandingsParams): Promise<Standings | undefined> {
    const standings = contentOf(await remote.get<Standings>('/standings', params));
    if (!standings || entriesOf(standings)?.length) return standings;
    const year = new Date().getFullYear() - 1;
    return contentOf(await remote.get<Standings>('/standings', { ...params, year }));
  },
};

const entriesOf = (standings: Standings) =>
  Array.isArray(standings) ? standings : standings.conferences;

// An empty response is no failure. Between seasons, for example, there are no games.
const contentOf = <Body extends object>(response: ServerResponse<Body>) =>
  isAccepted(response) ? (response.body ?? ({} as Body)) : undefined;
const listFrom = <Item>(response: ServerResponse<Item[]>) =>
  isAccepted(response) ? (listOf(response) ?? []) : undefined;
