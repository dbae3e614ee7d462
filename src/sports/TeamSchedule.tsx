import { StyleSheet, View } from 'react-native';
import { useViewed } from '../lib/tracking/useViewed';
import { Empty } from '../ui/Empty';
import { List } from '../ui/List';
import { useTeamSchedule } from './leagueData';
import { ScheduleGame } from './ScheduleGame';
import { teamOf } from './teamOf';

interface Props {
  slug?: string;
  /** The screen that opened this one, for tracking. */
  source?: string;
}

/** The games of a team since last week. */
export function TeamSchedule({ slug, source = '' }: Props) {
  useViewed('team_schedule_viewed', { source });
  const games = useTeamSchedule(teamOf(slug));
  return (
    <List
      testID="TeamSchedule"
      list={games}
      renderRow={(game) => (
        <View style={styles.game}>
          <ScheduleGame game={game} isNext={game === games.data?.[0]} />
        </View>
      )}
      empty={<Empty icon="fontawesome|calendar" message="No games scheduled" />}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { padding: 0 },
  game: { borderBottomWidth: 1, borderBottomColor: '#ccc' },
});
