import { StyleSheet } from 'react-native';
import { Theme } from '../account/Theme';
import { SectionedList } from '../ui/SectionedList';
import { Text } from '../ui/Text';
import { useStandings } from './leagueData';
import type { StandingsRecord } from './records';
import { SectionsSkeleton } from './SectionsSkeleton';
import { StandingView } from './StandingView';

/** The whole league of a team, by conference and division. */
export function LeagueStandings({ slug }: { slug: string }) {
  const standings = useStandings(slug, 'league');
  return (
    <SectionedList
      testID="LeagueStandings"
      list={standings}
      sections={divisionsOf(standings.data)}
      renderRow={(standing) => <StandingView standing={standing} />}
      empty={<Text style={[styles.missing, { color: Theme.text('sub') }]}>Missing Standings</Text>}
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

const styles = StyleSheet.create({
  missing: { fontSize: 26, textAlign: 'center' },
});
