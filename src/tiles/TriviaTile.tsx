/*
 * Draws a card that leads to the trivia home, where trivia is available. The league of the
 * member's team decides wording and picture: with one, members are fans and see the team's icon;
 * without one, they are gamers and see a general picture. The title names the team once
 * `useTeamName` returns a name.
 */
import { StyleSheet } from 'react-native';
import { Assets } from '../account/Assets';
import { Lib } from '../lib/Lib';
import { useMemberTeam } from '../sports/useMemberTeam';
import { useTeamName } from '../sports/useTeamName';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { Image } from '../ui/Image';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Invites members to play trivia, about their team in editions with sports. */
export function TriviaTile() {
  const { icon, league } = useMemberTeam();
  const isAvailable = Lib.Feature.isAvailable('trivia');
  // Hooks must run in the same order on each render, so this one stands above the early return and
  // is passed the flag instead of being skipped.
  const team = useTeamName(isAvailable);
  if (!isAvailable) return <HomeFeedEmptyTile />;
  return (
    <PlainTile
      icon="think"
      title={team ? `Play ${team} Trivia` : 'Play Trivia'}
      subtitle={`Are you a true ${league ? 'fan' : 'gamer'}? Let's find out!`}
      testID="TriviaTileView"
    >
      <Image
        source={{ uri: league ? icon : Assets.img('promos/icon-trivia.png') }}
        resizeMode="contain"
        style={styles.picture}
        imageStyle={styles.rounded}
      />
      <AwesomeButton
        text="Play Trivia Now!"
        points={100}
        max
        style={{ width: Dimensions.SCREEN_WIDTH - 80 }}
        onPress={() => Lib.Router.goto('trivia/home', { source: 'trivia_tile' })}
      />
    </PlainTile>
  );
}

const styles = StyleSheet.create({
  picture: { width: 140, height: 140, marginBottom: 10 },
  rounded: { borderRadius: 15 },
});
