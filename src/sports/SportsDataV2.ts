import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { RemoteService } from '../lib/server/RemoteService';
import { listOf } from '../lib/server/response';
import type { LeagueTeam } from './records';

const remote = new RemoteService(
  () => `${Lib.Build.remote('sports', 'api') ?? ''}/api/v2`,
  () => ({ api_key: Lib.Build.get('SPORTS_V2_API_KEY') }),
);

/** Version 2 of the sports service, which lists the teams of each league. */
export const SportsDataV2 = {
  /** The teams of a league, such as "NFL". Calls at the same time share a request. */
  getTeams: limit(1500, 'first', async (league: string) =>
    listOf(await remote.get<LeagueTeam[]>('/sports_teams', { league }))?.filter(({ slug }) => slug),
  ),
};
