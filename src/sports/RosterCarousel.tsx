import { StyleSheet, View } from 'react-native';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { Carousel } from '../ui/Carousel';
import { Dimensions } from '../ui/Dimensions';
import { Loader } from '../ui/Loader';
import { onPage } from '../ui/onPage';
import { Text } from '../ui/Text';
import { EmptyWidget, type WidgetProps } from './EmptyWidget';
import { PlayerHeader } from './PlayerHeader';
import { useFavoritePlayers } from './useFavoritePlayers';

/** A carousel with some of the member's favourite players. */
export function RosterCarousel({ navigation }: WidgetProps) {
  const { Program, Router } = Lib;
  const isShown = Boolean(Program.team().slug) && !Program.isCollegeTeam();
  const list = useFavoritePlayers(isShown);
  const players = list.data;
  if (list.isLoading) return <Loader style={styles.loading} />;
  if (!isShown || !players?.length) {
    return (
      <EmptyWidget
        navigation={navigation}
        list={list}
        icon="pika|heart"
        message="No Favorites Selected"
      />
    );
  }
  return (
    <View style={styles.strip} testID="RosterCarousel">
      <Carousel itemWidth={Dimensions.SCREEN_WIDTH - 60} firstItem={1}>
        {players.map((player) => (
          <PlayerHeader key={player.slug} player={player} height={200} slider />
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
  link: { padding: 15, fontWeight: 'bold' },
});
