import { Lib } from '../lib/Lib';
import { useRedraw } from '../lib/useRedraw';

/** The team that the member follows the league with. Its picture shows only where there is a league. */
export function useMemberTeam() {
  useRedraw(['Program.set', 'Member.loaded']);
  const { sports_team, sports_team_icon } = Lib.Member.current;
  const league = Lib.Program.league();
  return { slug: sports_team ?? '', icon: (league && sports_team_icon) || '', league };
}
