import { Lib } from '../lib/Lib';
import { useServerData } from '../lib/server/useServerData';
import type { LeagueTeam } from './records';
import { useMemberTeam } from './useMemberTeam';

declare module '../lib/server/useServerData' {
  interface ServerData {
    'league teams': LeagueTeam[];
  }
}

/** What the league calls the member's team: "Packers". Nothing until that is known. */
export function useTeamName(enabled = true) {
  const { slug, league } = useMemberTeam();
  const { data: teams } = useServerData(
    ['league teams', league],
    async () => Lib.SportsDataV2.getTeams(league),
    { enabled: enabled && league !== '' },
  );
  return teams?.find((team) => team.slug === slug)?.team_name;
}
