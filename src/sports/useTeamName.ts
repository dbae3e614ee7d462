import { Lib } from '../lib/Lib';
import { useServerData } from '../lib/server/useServerData';
import type { LeagueTeam } from './records';
import { useMemberTeam } from './useMemberTeam';

declare module '../lib/server/useServerData' {
  interface ServerData {
    'league teams': LeagueTeam[];
  }
}

/** The name of the member's team in its league, such as "Packers". Undefined until it has loaded. */
export function useTeamName(enabled = true) {
  const { slug, league } = useMemberTeam();
  const { data: teams } = useServerData(
    ['league teams', league],
    async () => Lib.SportsDataV2.getTeams(league),
    { enabled: enabled && league !== '' },
  );
  return teams?.find((team) => team.slug === slug)?.team_name;
}
