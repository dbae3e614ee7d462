import { StyleSheet, View } from 'react-native';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { Carousel } from '../ui/Carousel';
import { Dimensions } from '../ui/Dimensions';
import { Loader } from '../ui/Loader';
import { onPage } from '../ui/onPage';
import { Text } from '../ui/Text';
import { Nothing, type PartProps } from './Nothing';
import { PlayerHeader } from './PlayerHeader';
import { useFavoritePlayers } from './useFavoritePlayers';

/** Some of the member's players, side by side. */
export function RosterCarousel({ navigation }: PartProps) {
  const { Program, Router } = Lib;
  const isShown = Boolean(Program.team().slug) && !Program.isCollegeTeam();
  const { data: players, hasFailed } = useFavoritePlayers(isShown);
  if (!isShown || hasFailed || players?.length === 0) {
    return <Nothing navigation={navigation} icon="pika|heart" message="No Favorites Selected" />;
  }
  if (!players) return <Loader style={styles.loading} />;
  return (
    <View style={styles.strip} testID="RosterCarousel">
      <Carousel itemWidth={Dimensions.SCREEN_WIDTH - 60} firstItem={1}>
        {players.map((player) => (
          <View key={player.slug} style={styles.slide}>
            {player.headshot && player.actionshot && (
              <PlayerHeader player={player} height={200} slider />
            )}
          </View>
        ))}
      </Carousel>
      <Text
        style={[styles.link, { color: Theme.text() }]}
        onPress={() => Router.goto('my_favorites')}
      >
        View All My Favorites
      </Text>
    </View>
  );
}

export const RosterCarouselScreen = onPage(RosterCarousel);

const line = 'rgba(255, 255, 255, 0.4)';

const styles = StyleSheet.create({
  loading: { height: 220 },
  strip: {
    alignItems: 'center',
    paddingTop: 15,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: line,
  },
  slide: { height: 200 },
  link: { padding: 15, fontWeight: 'bold' },
});
