import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { TestMode } from '../lib/edition/TestMode';
import { Lib } from '../lib/Lib';
import { onPage } from '../ui/onPage';
import { Row } from '../ui/Row';
import { Text } from '../ui/Text';
import { EmptyWidget, type WidgetProps } from './EmptyWidget';
import { useStandings } from './leagueData';
import type { StandingsRecord } from './records';
import { StandingView } from './StandingView';
import { useMemberTeam } from './useMemberTeam';

interface Props extends WidgetProps {
  slug?: string;
}

/** The standings of a team's division during the season. The default is the member's team. */
export function StandingsWidget({ slug = '', navigation }: Props) {
  const { slug: ownTeam } = useMemberTeam();
  const list = useStandings(slug || ownTeam);
  const standings = list.data;
  if (!standings || !isSeason(standings)) {
    return (
      <EmptyWidget
        navigation={navigation}
        list={list}
        what="The standings"
        message="Missing Standings"
      />
    );
  }
  const division = standings.conferences?.[0]?.divisions?.[0];
  if (!division) return <Text style={styles.missing}>Missing Standings</Text>;
  return (
    <View style={styles.widget} testID="StandingsWidget">
      <View style={[styles.header, { backgroundColor: Lib.Program.colors(1) }]}>
        <Text role="heading" style={styles.title}>
          {division.name} Standings
        </Text>
        <Text style={styles.season}>{standings.season_label}</Text>
      </View>
      {division.teams?.map((standing, index) => (
        <Row
          key={standing.sports_team?.slug ?? index}
          item={standing}
          renderItem={(row) => <StandingView standing={row} />}
        />
      ))}
    </View>
  );
}

export const StandingsWidgetScreen = onPage(StandingsWidget);

function isSeason({ season_start, season_end }: StandingsRecord) {
  const [start, end] = [season_start, season_end].map((bound) => Date.parse(bound ?? ''));
  const now = Date.now();
  return TestMode.testing || (now >= Number(start) && now <= Number(end));
}

const styles = StyleSheet.create({
  widget: { alignSelf: 'stretch', backgroundColor: Colors.lightGray4 },
  header: { alignItems: 'center', padding: 12 },
  title: { color: 'white', fontSize: 18, lineHeight: 24, fontWeight: 'bold' },
  season: { color: 'white', fontSize: 13, opacity: 0.8 },
  missing: { padding: 20, color: Colors.gray6, textAlign: 'center' },
});
