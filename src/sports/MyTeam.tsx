import { StyleSheet, View } from 'react-native';
import { useViewed } from '../lib/tracking/useViewed';
import { Background } from '../ui/Background';
import { Tabber } from '../ui/Tabber';
import { Unavailable } from '../ui/Unavailable';
import { hasRosters } from './hasRosters';
import { LeagueStandings } from './LeagueStandings';
import { RosterList } from './RosterList';
import { TeamSchedule } from './TeamSchedule';
import { teamOf } from './teamOf';

interface Props {
  slug?: string;
  /** "Schedule": the tab to open. */
  page?: string;
  /** Where the member came from. */
  source?: string;
}

/** A team: its players, its games and how it stands. */
export function MyTeam({ slug, page = '', source = '' }: Props) {
  const isAvailable = hasRosters();
  const team = teamOf(slug);
  // Another team has lists of its own, which begin at their top.
  const tabs = [
    { name: 'Roster', children: <RosterList key={team} slug={team} /> },
    { name: 'Schedule', children: <TeamSchedule key={team} slug={team} /> },
    { name: 'Standings', children: <LeagueStandings key={team} slug={team} /> },
  ];
  const k1 = Math.max(
    tabs.findIndex(({ name }) => name === page),
    0,
  );
  useViewed(isAvailable ? 'my_team_viewed' : undefined, { source, k1 });
  if (!isAvailable) return <Unavailable />;
  return (
    <View style={styles.page}>
      <Background />
      <Tabber tabs={tabs} selected={page} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
