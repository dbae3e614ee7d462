/*
 * Shows the followed players as a horizontal strip of cards below a banner with a team name on
 * that team's colour. Players loads the followed list and narrows it to players; scrolling the
 * strip stores a player's key in state, and the banner is worked out from that key on each render.
 * Pressing a card opens that player, while the button leads to 'myteam' and stays even when the
 * list did not load.
 */
import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, View, type ViewToken } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { favoritePlayers } from '../sports/favoritePlayers';
import { hasRosters } from '../sports/hasRosters';
import { parseColors } from '../sports/parseColors';
import type { SubscriptionRecord } from '../sports/records';
import { useFollowed } from '../sports/useFollowed';
import { AwesomeButton } from '../ui/AwesomeButton';
import { DidNotLoad } from '../ui/DidNotLoad';
import { Dimensions } from '../ui/Dimensions';
import { Image } from '../ui/Image';
import { Row } from '../ui/Row';
import { Text } from '../ui/Text';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { PlainTile } from '../ui/tiles/PlainTile';
import { NumberBadge } from './NumberBadge';

/** Shows the players that the member follows. */
export function PlayersTile() {
  // Players is a component of its own so that its hooks, and with them the use of the followed
  // list, run only when hasRosters() is true.
  const isShown = hasRosters();
  return isShown ? <Players /> : <HomeFeedEmptyTile />;
}

function Players() {
  const { data: followed, hasFailed, refresh, isRefreshing } = useFollowed();
  // Each group holds its players in a data array, and flatMap joins these into the one flat list
  // that the strip needs. Until followed has arrived, the list is simply empty.
  const players = favoritePlayers(followed ?? []).flatMap(({ data }) => data);

  // The banner shows the team of the card that was scrolled into view last.
  const [seen, setSeen] = useState<string>();
  // FlatList does not support a handler that changes between renders, so the initializer of
  // useState creates it once and keeps it. This works because the handler uses nothing from the
  // render but setSeen, which is stable.
  const [onViewableItemsChanged] = useState(
    () =>
      ({ changed: [first] }: { changed: ViewToken<SubscriptionRecord>[] }) => {
        // changed may be empty, hence the optional chaining. A player without colors leaves the
        // banner as it was, since there would be nothing to colour it with.
        if (first?.item.colors) setSeen(first.item.key);
      },
  );
  // seen starts as undefined, and the check of key keeps a player without a key from matching it.
  // If the seen player is no longer in the list, the first player with colors takes over.
  const banner =
    players.find(({ key }) => key && key === seen) ?? players.find(({ colors }) => colors);

  // During a retry the error makes way for the strip. Without a banner player the text depends on
  // followed: once loaded it says that there are no favorites, before that it is a single space,
  // so that the banner keeps its line.
  return (
    <PlainTile
      icon="pin"
      title="Player Profiles"
      subtitle="Stats for your favorite players."
      style={styles.tile}
      testID="PlayersTileView"
    >
      {hasFailed && !isRefreshing ? (
        <DidNotLoad what="The list of your players" onRetry={refresh} />
      ) : (
        <>
          <View
            style={[
              styles.banner,
              { backgroundColor: banner ? parseColors(banner.colors)[0] : Colors.gray6 },
            ]}
          >
            <Text numberOfLines={1} style={[styles.team, !banner && styles.centered]}>
              {banner ? banner.team_name?.toUpperCase() : followed ? 'NO FAVORITES SELECTED' : ' '}
            </Text>
          </View>
          <FlatList
            horizontal
            showsHorizontalScrollIndicator={false}
            initialNumToRender={6}
            data={players}
            keyExtractor={({ id }, index) => String(id ?? index)}
            renderItem={({ item }) => (
              <Row
                item={item}
                renderItem={(player) => <SubscriptionCard subscription={player} />}
              />
            )}
            viewabilityConfig={wholeCards}
            onViewableItemsChanged={onViewableItemsChanged}
            style={styles.strip}
            contentContainerStyle={styles.cards}
          />
        </>
      )}
      <AwesomeButton
        text="View Full Roster"
        style={{ width: Dimensions.SCREEN_WIDTH - 80 }}
        onPress={() => Lib.Router.goto('myteam', { source: 'players_tile' })}
      />
    </PlainTile>
  );
}

/**
 * A card counts as seen only when all of it is visible. The object lives outside the component
 * because FlatList does not allow this setting to change while it is mounted.
 */
const wholeCards = { itemVisiblePercentThreshold: 100 };

function SubscriptionCard({ subscription: player }: { subscription: SubscriptionRecord }) {
  const { fullname, number, position, headshot, actionshot } = player;
  // Falsy entries from parseColors become Colors.shadow. The first colour goes to the letter and
  // the number badge, the second to the box behind the letter.
  const [main, second] = parseColors(player.colors).map((color) => color || Colors.shadow);
  // With || an empty headshot also falls through to actionshot. If both are missing, the card
  // shows the first character of the name, or '-' when there is no name.
  const picture = headshot || actionshot;
  const open = () => {
    Lib.Event.track('player_item_pressed');
    Lib.Router.goto('playerdetail', { player });
  };
  return (
    <Pressable role="button" onPress={open} style={styles.card}>
      {picture ? (
        <Image source={{ uri: picture }} style={styles.picture} imageStyle={styles.rounded} />
      ) : (
        <View style={[styles.picture, styles.rounded, { backgroundColor: second }]}>
          <Text style={[styles.letter, { color: main }]}>{fullname?.[0] ?? '-'}</Text>
        </View>
      )}
      {number && <NumberBadge number={number} color={main} style={styles.badge} />}
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[styles.name, { color: Theme.text() }]}>
          {fullname}
        </Text>
        <Text numberOfLines={1} style={[styles.position, { color: Theme.text('sub') }]}>
          {position}
        </Text>
      </View>
    </Pressable>
  );
}

/**
 * On a screen 390 wide this is 130: a card is then 120 wide and 175 high, and with its right
 * margin of 10 it takes up exactly one third of the screen.
 */
const third = Dimensions.SCREEN_WIDTH / 3;

const styles = StyleSheet.create({
  tile: { marginHorizontal: 0, paddingHorizontal: 0 },
  banner: { width: Dimensions.SCREEN_WIDTH - 60, padding: 8, borderRadius: 3 },
  team: { color: Colors.offWhite, fontSize: 22, lineHeight: 28, fontWeight: 'bold' },
  centered: { fontSize: 18, textAlign: 'center' },
  strip: { width: Dimensions.SCREEN_WIDTH, flexGrow: 0 },
  cards: { paddingTop: 20, paddingLeft: 30, paddingRight: 20 },
  card: { width: third - 10, height: third + 45, marginRight: 10, alignItems: 'center' },
  picture: { width: 100, height: 100, overflow: 'hidden' },
  rounded: { borderRadius: 5 },
  letter: { fontSize: 80, lineHeight: 100, fontWeight: 'bold', textAlign: 'center' },
  badge: { right: 0 },
  texts: { height: 60, justifyContent: 'center' },
  name: { fontSize: 12, lineHeight: 16, fontWeight: '100', textAlign: 'center' },
  position: { fontSize: 12, lineHeight: 16, fontWeight: 'bold', textAlign: 'center' },
});
