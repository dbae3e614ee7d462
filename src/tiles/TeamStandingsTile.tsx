/*
 * Requests the standings of the member's team and draws one division as a strip of cards that
 * scrolls sideways, under a heading and a gold band. The tile chooses between standings, a notice
 * with a retry and a skeleton, and keeps its button below all three. A press on a card opens the
 * page of that card's team, while the button opens the standings page without naming a team. The
 * skeleton shares styles with the real content, so a change to those alters both.
 */
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { useStandings } from '../sports/leagueData';
import type { StandingsRecord, StandingsRow } from '../sports/records';
import { useMemberTeam } from '../sports/useMemberTeam';
import { winLossRecord } from '../sports/winLossRecord';
import { AwesomeButton } from '../ui/AwesomeButton';
import { DidNotLoad } from '../ui/DidNotLoad';
import { Dimensions } from '../ui/Dimensions';
import { Image } from '../ui/Image';
import { Row } from '../ui/Row';
import { Skeleton } from '../ui/Skeleton';
import { Text } from '../ui/Text';
import { PlainTile } from '../ui/tiles/PlainTile';
import { NumberBadge } from './NumberBadge';

/** Shows the standings of the member's team and its rivals. */
export function TeamStandingsTile() {
  const { slug, icon } = useMemberTeam();
  const { data: standings, hasFailed, refresh, isRefreshing } = useStandings(slug);
  // The order of the tests matters. Standings at hand win over a failure, so they stay on screen
  // even if `hasFailed` is set. During a retry `isRefreshing` turns the second test off, and the
  // skeleton replaces the notice.
  const renderContent = () => {
    if (standings) return <TeamStandings standings={standings} icon={icon} />;
    if (hasFailed && !isRefreshing) return <DidNotLoad what="The standings" onRetry={refresh} />;
    return <TeamStandingsTileSkeleton />;
  };
  return (
    <PlainTile style={styles.tile} testID="TeamStandingsTileView">
      {renderContent()}
      <AwesomeButton
        text="See Full Standings"
        style={{ width: Dimensions.SCREEN_WIDTH - 80 }}
        onPress={() =>
          Lib.Router.goto('myteam', { source: 'team_standings_tile', page: 'Standings' })
        }
      />
    </PlainTile>
  );
}

function TeamStandings({ standings, icon }: { standings: StandingsRecord; icon: string }) {
  // Only the first division of the first conference is used. If either list is missing or empty,
  // `division` is undefined and the strip says `Not Available`, while the band can still appear
  // for the season label alone.
  const division = standings.conferences?.[0]?.divisions?.[0];
  return (
    <>
      {icon !== '' && <Image source={{ uri: icon }} resizeMode="contain" style={styles.icon} />}
      <Text role="heading" style={[styles.title, { color: Theme.text() }, Theme.textShadow()]}>
        Team Standings
      </Text>
      {(division?.name || standings.season_label) && (
        <View style={[styles.band, { backgroundColor: Colors.getGold() }]}>
          <Text style={styles.division}>{division?.name}</Text>
          <Text style={styles.season}>{standings.season_label}</Text>
        </View>
      )}
      <FlatList
        horizontal
        showsHorizontalScrollIndicator={false}
        data={division?.teams ?? []}
        renderItem={({ item }) => (
          <Row item={item} renderItem={(row) => <TeamStandingsCard row={row} />} />
        )}
        ListEmptyComponent={
          <Text style={[styles.nothing, { color: Theme.text('sub') }]}>Not Available</Text>
        }
        style={styles.strip}
        contentContainerStyle={styles.cards}
      />
    </>
  );
}

/**
 * A row may come without its team: the region and name are then blank, and the card can still be
 * pressed, with an empty slug.
 */
function TeamStandingsCard({ row }: { row: StandingsRow }) {
  const { division_rank, sports_team: team } = row;
  // The first colour fills the card and the second goes to the badge. Each has its own fallback,
  // navy blue and off-white, which also covers an empty string because of `||`.
  const [main, second] = Lib.Program.baseColors(team?.colors);
  const open = () => {
    Lib.Event.track('team_standings_item_pressed');
    Lib.Router.goto('myteam', { source: 'team_standings_card', slug: team?.slug ?? '' });
  };
  return (
    <Pressable
      role="button"
      onPress={open}
      style={[styles.card, { backgroundColor: main || Colors.navyBlue }, Theme.shadow()]}
    >
      <NumberBadge number={division_rank} color={second || Colors.offWhite} />
      <Image
        source={{ uri: team?.headshot ?? undefined }}
        resizeMode="contain"
        style={styles.headshot}
      />
      <Text numberOfLines={1} style={styles.region}>
        {team?.region_label}
      </Text>
      <Text numberOfLines={1} style={styles.name}>
        {team?.name}
      </Text>
      <Text numberOfLines={1} style={styles.record}>
        {winLossRecord(row)}
      </Text>
    </Pressable>
  );
}

/**
 * The title's placeholder is 34 high with margins of 10, like one line of the real title, so
 * little moves when the standings arrive. Three cards fill the strip on any screen: their widths,
 * two gaps and the left padding add up to the screen width plus 25.
 */
const TeamStandingsTileSkeleton = () => (
  <Skeleton style={styles.loading}>
    <View style={[styles.icon, styles.rounded]} />
    <View style={styles.titlePlaceholder} />
    <View style={[styles.band, styles.bandPlaceholder]} />
    <View style={[styles.strip, styles.cards]}>
      {[0, 1, 2].map((key) => (
        <View key={key} style={styles.card} />
      ))}
    </View>
  </Skeleton>
);

/**
 * On a screen of 390 a third is 130, which makes a card 120 wide and 130 high.
 */
const third = Dimensions.SCREEN_WIDTH / 3;

/**
 * The tile gives up its horizontal margin and padding so that the strip can span the whole screen.
 * `flexGrow: 0` keeps the horizontal list from stretching in height. With `minWidth: '100%'` the
 * content is at least as wide as the strip, which lets the `Not Available` text fill it and stand
 * in the centre.
 */
const styles = StyleSheet.create({
  tile: { marginHorizontal: 0, paddingHorizontal: 0 },
  icon: { width: 140, height: 140 },
  rounded: { borderRadius: 10 },
  title: {
    marginVertical: 10,
    fontSize: 28,
    lineHeight: 34,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  titlePlaceholder: {
    width: Dimensions.SCREEN_WIDTH / 2,
    height: 34,
    marginVertical: 10,
    borderRadius: 10,
  },
  band: {
    width: Dimensions.SCREEN_WIDTH - 50,
    height: 58,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
  },
  bandPlaceholder: { borderRadius: 5 },
  division: { color: Colors.brown, fontSize: 18, lineHeight: 24 },
  season: { color: Colors.brown, fontSize: 14, lineHeight: 20 },
  strip: { width: Dimensions.SCREEN_WIDTH, flexGrow: 0 },
  loading: { alignItems: 'center' },
  cards: {
    minWidth: '100%',
    flexDirection: 'row',
    gap: 15,
    paddingTop: 20,
    paddingBottom: 12,
    paddingHorizontal: 25,
  },
  nothing: {
    flex: 1,
    fontSize: 20,
    lineHeight: 60,
    textAlign: 'center',
  },
  card: {
    width: third - 10,
    height: third,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 5,
    borderRadius: 10,
  },
  headshot: { width: 50, height: 50 },
  region: { color: Colors.offWhite, fontSize: 12 },
  name: { color: Colors.offWhite, fontSize: 16 },
  record: { color: Colors.offWhite, fontSize: 12 },
});
