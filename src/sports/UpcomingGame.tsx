import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { onPage } from '../ui/onPage';
import { Text } from '../ui/Text';
import { EmptyWidget, type WidgetProps } from './EmptyWidget';
import { useCurrentGame } from './leagueData';
import { ScheduleGame } from './ScheduleGame';
import { useMemberTeam } from './useMemberTeam';

interface Props extends WidgetProps {
  slug?: string;
}

/** The current or next game of a team. The default is the member's team. */
export function UpcomingGame({ slug = '', navigation }: Props) {
  const { Program, Router } = Lib;
  const { slug: ownTeam } = useMemberTeam();
  const isShown = (ownTeam || Program.isUniversal()) && !Program.isCollegeTeam();
  const current = useCurrentGame(slug || ownTeam, Boolean(isShown));
  const game = current.data;
  if (!isShown || !game?.home_sports_team || !game.away_sports_team) {
    return (
      <EmptyWidget
        navigation={navigation}
        list={current}
        what="The game"
        icon="fontawesome|calendar"
        message="No games scheduled"
      />
    );
  }
  return (
    <View style={styles.box}>
      <ScheduleGame game={game} isNext />
      <Text style={styles.link} onPress={() => Router.goto('schedule', { slug: ownTeam })}>
        View Full Schedule &gt;
      </Text>
    </View>
  );
}

export const UpcomingGameScreen = onPage(UpcomingGame);

const styles = StyleSheet.create({
  box: {
    alignSelf: 'stretch',
    alignItems: 'center',
    backgroundColor: 'white',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Colors.lightGray,
  },
  link: { padding: 15, paddingTop: 5, color: Colors.darkened(Colors.blue), fontWeight: 'bold' },
});
