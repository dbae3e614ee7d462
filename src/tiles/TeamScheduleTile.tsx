import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Assets } from '../account/Assets';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { useServerData } from '../lib/useServerData';
import type { GameRecord } from '../sports/upcoming';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { FontAwesome } from '../ui/icons/FontAwesome';
import { Skeleton } from '../ui/Skeleton';
import { Text } from '../ui/Text';
import { CardTile } from './CardTile';
import { HomeFeedEmptyTile } from './HomeFeedEmptyTile';
import { useMemberTeam } from './useMemberTeam';

declare module '../lib/useServerData' {
  interface ServerData {
    'current game': GameRecord;
  }
}

const pollPeriod = 300_000;

/** The game that the member's team plays now, or next. */
export function TeamScheduleTile() {
  const { slug } = useMemberTeam();
  const isShown = Lib.SportsData && Lib.ScheduleGame && slug && !Lib.Program.isCollegeTeam();
  return isShown ? <TeamSchedule slug={slug} /> : <HomeFeedEmptyTile />;
}

function TeamSchedule({ slug }: { slug: string }) {
  const [isFollowed, setFollowed] = useState(false);
  const { data: game } = useServerData(
    ['current game', slug],
    async () => Lib.SportsData?.currentGame({ team_slug: slug }),
    { renewEvery: isFollowed ? pollPeriod : undefined },
  );
  // From the first live game on, also when it is over.
  if (!isFollowed && game?.game_status_internal === 'inprogress') setFollowed(true);

  const { ScheduleGame } = Lib;
  const hasGame = game?.home_sports_team && game.away_sports_team;
  return (
    <CardTile {...sportIcon()} testID="TeamScheduleTileView">
      {hasGame && ScheduleGame ? (
        <ScheduleGame game={game} isNext version={2} />
      ) : game ? (
        <View style={styles.nothing}>
          <FontAwesome name="calendar" size={50} color={Colors.disabledGray} />
          <Text style={styles.text}>No games scheduled</Text>
        </View>
      ) : (
        <Skeleton style={styles.nothing}>
          <View style={styles.place} />
        </Skeleton>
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

/** Balls and sticks have no outline of their own: a ground in the card's colour lifts them off the room. */
function sportIcon() {
  const icon = Assets.sportsIcon();
  return icon === 'football'
    ? { icon: 'helmet_outline' as const, iconSize: 90 }
    : { icon, iconSize: 70, iconStyle: styles.ground };
}

const styles = StyleSheet.create({
  ground: { padding: 5, borderRadius: 40, backgroundColor: Colors.offWhite },
  nothing: { alignItems: 'center', marginVertical: 20 },
  text: { marginTop: 10, color: Colors.textGray, fontSize: 18, lineHeight: 24 },
  place: { width: Dimensions.SCREEN_WIDTH - 80, height: 130, borderRadius: 10 },
});
