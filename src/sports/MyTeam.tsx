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
  /** The name of the tab to open, such as "Schedule". */
  page?: string;
  /** The screen that opened this one, for tracking. */
  source?: string;
}

/** A team with tabs for its roster, schedule and standings. */
export function MyTeam({ slug, page = '', source = '' }: Props) {
  const isAvailable = hasRosters();
  const team = teamOf(slug);
  // The keys make the lists of another team begin at the top.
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
