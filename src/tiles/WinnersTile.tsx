/*
 * Draws winners as a strip of cards that scrolls sideways, above a button to the `winners` route.
 * `useWinners` supplies the list; while it has no data, the list status takes the place of the
 * strip. A press on a card tracks an event and then hands that winner to `openPrizesLike`. The
 * skeleton borrows the styles of the strip and the cards, so both change together.
 */
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { openPrizesLike, useWinners, type Winner, winOf } from '../rewards/drawings/useWinners';
import { Avatar } from '../ui/Avatar';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { Image } from '../ui/Image';
import { ListStatus } from '../ui/List';
import { Row } from '../ui/Row';
import { Skeleton } from '../ui/Skeleton';
import { Text } from '../ui/Text';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Shows recent winners and their prizes. */
export function WinnersTile() {
  // The choice below rests on `data` being set, not on its length: an empty array would count as
  // data and give a strip without cards.
  const list = useWinners();
  return (
    <PlainTile
      title="Winners"
      subtitle="Check out what other players are earning."
      style={styles.tile}
      testID="WinnersTileView"
    >
      {list.data ? (
        <FlatList
          horizontal
          showsHorizontalScrollIndicator={false}
          initialNumToRender={3}
          data={list.data}
          renderItem={({ item }) => (
            <Row item={item} renderItem={(winner) => <WinnerCard winner={winner} />} />
          )}
          style={styles.strip}
          contentContainerStyle={styles.cards}
        />
      ) : (
        <ListStatus list={list} skeleton={<WinnersTileSkeleton />} what="The list of winners" />
      )}
      <AwesomeButton
        text="More Winners"
        style={{ width: Dimensions.SCREEN_WIDTH - 80 }}
        onPress={() => Lib.Router.goto('winners', { source: 'winners_tile' })}
      />
    </PlainTile>
  );
}

/**
 * The full stop after the win is added here, so the text from `winOf` should not end in one. A
 * winner without a prize passes null to `Lib.Prize.image`.
 */
function WinnerCard({ winner }: { winner: Winner }) {
  const press = () => {
    Lib.Event.track('winner_item_pressed');
    openPrizesLike(winner, 'winner_card');
  };
  return (
    <Pressable role="button" style={[styles.card, Theme.shadow()]} onPress={press}>
      <View style={[styles.badge, { borderColor: Colors.secondary() }]}>
        <Avatar size={36} />
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {winner.name}
      </Text>
      <Text numberOfLines={3} style={styles.win}>{`${winOf(winner)}.`}</Text>
      <Image
        source={{ uri: Lib.Prize.image(winner.prize ?? null) }}
        resizeMode="contain"
        style={styles.picture}
      />
    </Pressable>
  );
}

/**
 * Three cards are enough to run past the edge: on a screen of 390 each takes 165 plus a margin of
 * 20, which makes 570 with the padding on the left.
 */
const WinnersTileSkeleton = () => (
  <Skeleton style={[styles.strip, styles.cards]}>
    {[0, 1, 2].map((index) => (
      <View key={index} style={styles.card} />
    ))}
  </Skeleton>
);

/**
 * The badge sticks out 10 beyond the card's corner, within the 15 of padding above the cards. It
 * is 42 across, an avatar of 36 and a border of 3 on either side, hence the radius of 21. It
 * covers 32 of the card's width, which the name avoids with its margin of 20 and the card's
 * padding of 12.
 */
const styles = StyleSheet.create({
  tile: { marginHorizontal: 0, paddingHorizontal: 0 },
  strip: { width: Dimensions.SCREEN_WIDTH, flexGrow: 0 },
  cards: {
    flexDirection: 'row',
    paddingTop: 15,
    paddingBottom: 12,
    paddingLeft: 15,
  },
  card: {
    width: Dimensions.SCREEN_WIDTH / 2 - 30,
    height: 190,
    marginRight: 20,
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 12,
    borderRadius: 10,
    backgroundColor: Colors.offWhite,
  },
  badge: { position: 'absolute', top: -10, right: -10, borderWidth: 3, borderRadius: 21 },
  name: { alignSelf: 'stretch', marginRight: 20, fontSize: 15, fontWeight: 'bold' },
  win: { color: Colors.gray6, fontSize: 13, lineHeight: 18, textAlign: 'center' },
  picture: { width: 70, height: 70 },
});
