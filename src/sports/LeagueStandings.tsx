import { StyleSheet, View } from 'react-native';
import { Theme } from '../account/Theme';
import { SectionedList } from '../ui/SectionedList';
import { Skeleton } from '../ui/Skeleton';
import { Text } from '../ui/Text';
import { useStandings } from './leagueData';
import type { StandingsRecord } from './records';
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
      skeleton={<LeagueStandingsSkeleton />}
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

const LeagueStandingsSkeleton = () => (
  <Skeleton style={styles.loading}>
    {places.map((style, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they never change
      <View key={index} style={style} />
    ))}
  </Skeleton>
);

const styles = StyleSheet.create({
  missing: { marginTop: 80, fontSize: 26, textAlign: 'center' },
  loading: { rowGap: 1 },
  header: { height: 30 },
  row: { height: 69 },
});

const { header, row } = styles;
const places = [header, header, row, row, row, row, header, row, row, row, row];
