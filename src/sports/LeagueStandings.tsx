import { Empty } from '../ui/Empty';
import { SectionedList } from '../ui/SectionedList';
import { useStandings } from './leagueData';
import type { StandingsRecord } from './records';
import { SectionsSkeleton } from './SectionsSkeleton';
import { StandingView } from './StandingView';

/** The standings of a team's league, by conference and division. */
export function LeagueStandings({ slug }: { slug: string }) {
  const standings = useStandings(slug, 'league');
  return (
    <SectionedList
      testID="LeagueStandings"
      list={standings}
      sections={divisionsOf(standings.data)}
      renderRow={(standing) => <StandingView standing={standing} />}
      empty={<Empty message="Missing Standings" />}
      skeleton={<SectionsSkeleton rows={4} rowHeight={70} picture={{ size: 46 }} />}
    />
  );
}

const divisionsOf = ({ conferences }: StandingsRecord = {}) =>
  (conferences ?? []).flatMap((conference) =>
    (conference.divisions ?? []).map(({ name = '', teams }, index) => ({
      title: name,
      group: index === 0 ? conference.name : undefined,
      data: teams ?? [],
    })),
  );
