/*
 * Shows news pictures above a button to the `team_room` route. The outer component mounts the
 * inner one only where both features are available, so the news hook doesn't run elsewhere. The
 * inner one asks for three items and shows their pictures, a skeleton while there is no `news`, or
 * the empty tile when there is none to be had.
 */
import { StyleSheet, View } from 'react-native';
import { Assets } from '../account/Assets';
import { useNews } from '../feeds/content/useNews';
import { Lib } from '../lib/Lib';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { Image } from '../ui/Image';
import { SVG } from '../ui/icons/SVG';
import { Skeleton } from '../ui/Skeleton';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Leads to the team room, in editions that have one. */
export const TeamUpdateTile = () =>
  Lib.Feature.isAvailable('news') && Lib.Feature.isAvailable('rosters') ? (
    <TeamUpdate />
  ) : (
    <HomeFeedEmptyTile />
  );

function TeamUpdate() {
  const { news, hasNone } = useNews(3);
  // Tested before `news`, so that the whole tile gives way, title and button included, and not
  // just the pictures.
  if (hasNone) return <HomeFeedEmptyTile />;
  const icon = Assets.sportsIcon();
  return (
    <PlainTile
      icon={
        <View testID="TeamUpdate Tile Icon" style={icon === 'football' && styles.tilted}>
          <SVG name={icon} size={80} />
        </View>
      }
      title="Get Team News & Updates"
      subtitle="Visit the Team Room to get schedules, scores, and stats for your favorite teams and players."
      testID="TeamUpdateTileView"
    >
      {news ? (
        <View testID="TeamUpdates Carousel" style={styles.pictures}>
          {news.map(({ image }) => (
            <Image
              key={image}
              source={{ uri: image ?? '' }}
              style={styles.picture}
              imageStyle={styles.rounded}
            />
          ))}
        </View>
      ) : (
        <Skeleton style={styles.pictures}>
          {[0, 1, 2].map((key) => (
            <View key={key} style={[styles.picture, styles.rounded]} />
          ))}
        </Skeleton>
      )}
      <AwesomeButton text="Visit The Team Room" onPress={() => Lib.Router.goto('team_room')} />
    </PlainTile>
  );
}

/**
 * The negative angle turns the football counterclockwise. Three pictures and two gaps fit in one
 * row: on a screen of 390 they take 3 × 97.5 + 20 = 312.5.
 */
const styles = StyleSheet.create({
  tilted: { transform: [{ rotate: '-45deg' }] },
  pictures: { flexDirection: 'row', justifyContent: 'center', gap: 10, marginBottom: 10 },
  picture: { width: Dimensions.SCREEN_WIDTH / 4, height: 100 },
  rounded: { borderRadius: 10 },
});
