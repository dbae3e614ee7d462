import { Empty } from '../ui/Empty';
import { inSections } from '../ui/inSections';
import { SectionedList } from '../ui/SectionedList';
import { useTeams } from './leagueData';
import type { SportsTeamRecord } from './records';
import { Sports } from './Sports';
import { TeamItem } from './TeamItem';

/** The teams of a sport. Without a sport, the list of sports is shown. */
export const Teams = ({ code }: { code?: string }) =>
  code ? <TeamsOfSport code={code} /> : <Sports />;

/** The teams in sections by conference, sorted by name. */
function TeamsOfSport({ code }: { code: string }) {
  const teams = useTeams(code);
  const sorted = [...(teams.data ?? [])].sort((one, other) =>
    nameOf(one).localeCompare(nameOf(other)),
  );
  return (
    <SectionedList
      list={teams}
      sections={inSections(sorted, (team) => team.league_conference?.toUpperCase() ?? '')}
      renderRow={(team) => <TeamItem item={team} />}
      empty={<Empty />}
    />
  );
}

const nameOf = ({ full_name, fullname }: SportsTeamRecord) => full_name || fullname || '';
