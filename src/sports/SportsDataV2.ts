import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { RemoteService } from '../lib/server/RemoteService';
import { listOf } from '../lib/server/response';
import type { LeagueTeam } from './records';

const remote = new RemoteService(
  () => `${Lib.Build.remote('sports', 'api') ?? ''}/api/v2`,
  () => ({ api_key: Lib.Build.get('SPORTS_V2_API_KEY') }),
);

/** The newer half of the sports service, which knows the teams of each league. */
export const SportsDataV2 = {
  /** The teams of "NFL"; nothing when they don't come. Who asks at the same time shares a request. */
  getTeams: limit(1500, 'first', async (league: string) =>
    listOf(await remote.get<LeagueTeam[]>('/sports_teams', { league }))?.filter(({ slug }) => slug),
  ),
};
