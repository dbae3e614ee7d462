import { Lib } from '../lib/Lib';

/** The team that the member has picked. Its icon is only used in editions with a league. */
export function useMemberTeam() {
  const { sports_team, sports_team_icon } = Lib.Member.current;
  const league = Lib.Program.league();
  return { slug: sports_team ?? '', icon: (league && sports_team_icon) || '', league };
}
