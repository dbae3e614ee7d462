import { Lib } from '../lib/Lib';
import { isRecord } from '../lib/records/isRecord';
import { RemoteService } from '../lib/server/RemoteService';
import { listOf, type ServerResponse } from '../lib/server/response';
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
  // The service wants both slashes.
  () => `${Lib.Build.remote('sports', 'api') ?? ''}//api/v1/sports_data`,
  () => ({ api_key: Lib.Build.get('SPORTS_API_KEY') }),
);

/** Without a team the service goes by the one that the member has picked. */
interface OfTeam {
  team_slug?: string;
}

interface StandingsParams extends OfTeam {
  /** All divisions, not only that of the team. */
  scope?: 'league';
}

/** Races are won by drivers: their standings are a list. */
type Standings = StandingsRecord | DriverStanding[];

/**
 * Leagues, teams, players and games. What never came is undefined; where the service has nothing, the
 * list or the record is empty.
 */
export const SportsData = {
  getSports: async () => listOf(await remote.get<Sport[]>('/sports')),

  getTeams: async (sport: Sport) =>
    listOf(await remote.get<SportsTeamRecord[]>('/teams', { sport })),

  getTeamRoster: async (params: OfTeam) =>
    listOf(await remote.get<RosterPlayerRecord[]>('/team_roster', params)),

  getPlayer: async (player_slug: string) =>
    contentOf(await remote.get<PlayerRecord>('/player', { player_slug })),

  getTeamSchedule: async (params: OfTeam & { all?: boolean }) =>
    listOf(await remote.get<ScheduleGameModel[]>('/schedule', params)),

  /** The game that runs, or the next one. */
  currentGame: async (params: OfTeam) =>
    contentOf(await remote.get<ScheduleGameModel>('/current_game', params)),

  /** Of this season, or of the last one as long as this one has none. */
  async getStandings(params: StandingsParams): Promise<Standings | undefined> {
    const standings = contentOf(await remote.get<Standings>('/standings', params));
    if (!standings || entriesOf(standings)?.length) return standings;
    const year = new Date().getFullYear() - 1;
    return contentOf(await remote.get<Standings>('/standings', { ...params, year }));
  },
};

const entriesOf = (standings: Standings) =>
  Array.isArray(standings) ? standings : standings.conferences;

/** No content is an answer too: there is no game. */
function contentOf<Reply extends object>({ body, failed, status }: ServerResponse<Reply>) {
  const isError = (failed && status !== 204) || (isRecord(body) && body.error);
  return isError ? undefined : (body ?? ({} as Reply));
}
