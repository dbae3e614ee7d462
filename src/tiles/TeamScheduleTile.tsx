/*
 * Puts the game of the member's team on a card, above a button to the full schedule. The outer
 * component settles whether there is a team to show and hands its slug to the inner one, which
 * requests the game. Until there is a complete game to draw, the list status stands in its place;
 * the button is drawn either way.
 */
import { StyleSheet, View } from 'react-native';
import { Assets } from '../account/Assets';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { useCurrentGame } from '../sports/leagueData';
import { ScheduleGame } from '../sports/ScheduleGame';
import { useMemberTeam } from '../sports/useMemberTeam';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { FontAwesome } from '../ui/icons/FontAwesome';
import { ListStatus } from '../ui/List';
import { Skeleton } from '../ui/Skeleton';
import { Text } from '../ui/Text';
import { CardTile } from '../ui/tiles/CardTile';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';

/** Shows the current or next game of the member's team. */
export function TeamScheduleTile() {
  const { slug } = useMemberTeam();
  // The request lives in a component of its own because a hook can't be called behind a condition:
  // `useCurrentGame` thus runs only with a slug that isn't empty.
  return slug && !Lib.Program.isCollegeTeam() ? (
    <TeamSchedule slug={slug} />
  ) : (
    <HomeFeedEmptyTile />
  );
}

function TeamSchedule({ slug }: { slug: string }) {
  const list = useCurrentGame(slug);
  // Data alone isn't enough for the game view: a game that lacks its home or away team falls
  // through to the list status.
  const game = list.data;
  return (
    <CardTile {...sportIcon()} testID="TeamScheduleTileView">
      {game?.home_sports_team && game.away_sports_team ? (
        <ScheduleGame game={game} isNext inTile />
      ) : (
        <ListStatus
          list={list}
          what="The game"
          empty={
            <View style={styles.nothing}>
              <FontAwesome name="calendar" size={50} color={Colors.disabledGray} />
              <Text style={styles.text}>No games scheduled</Text>
            </View>
          }
          skeleton={
            <Skeleton style={styles.nothing}>
              <View style={styles.placeholder} />
            </Skeleton>
          }
          textColor={Colors.textGray}
        />
      )}
      <AwesomeButton
        text="View Full Schedule"
        style={{ width: Dimensions.SCREEN_WIDTH - 80 }}
        onPress={() =>
          Lib.Router.goto('myteam', { source: 'team_schedule_tile', page: 'Schedule', slug })
        }
      />
    </CardTile>
  );
}

/** These icons have no outline, so they get a background in the colour of the card. */
function sportIcon() {
  const icon = Assets.sportsIcon();
  // Only the name `football` is swapped, for the helmet at size 90; any other icon keeps its name,
  // at size 70.
  return icon === 'football'
    ? { icon: 'helmet_outline' as const, iconSize: 90 }
    : { icon, iconSize: 70, iconStyle: styles.background };
}

/**
 * The placeholder is as wide as the button: 310 on a screen of 390.
 */
const styles = StyleSheet.create({
  background: { padding: 5, borderRadius: 40, backgroundColor: Colors.offWhite },
  nothing: { alignItems: 'center', marginVertical: 20 },
  text: { marginTop: 10, color: Colors.textGray, fontSize: 18, lineHeight: 24 },
  placeholder: { width: Dimensions.SCREEN_WIDTH - 80, height: 130, borderRadius: 10 },
});
