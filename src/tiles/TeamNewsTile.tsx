/*
 * Shows news cards in a carousel where the 'news' feature is available, under a heading that
 * depends on the program. TeamNewsTile makes that check before LatestNews is mounted, so useNews
 * runs only where there is news to show. Until news has arrived, ListStatus stands in for the
 * carousel, and the 'More News' button is there in both cases.
 */
import { StyleSheet, View } from 'react-native';
import { Theme } from '../account/Theme';
import { BaseContent } from '../feeds/content/BaseContent';
import { newsFeed, useNews } from '../feeds/content/useNews';
import { Lib } from '../lib/Lib';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Carousel } from '../ui/Carousel';
import { Dimensions } from '../ui/Dimensions';
import { ListStatus } from '../ui/List';
import { Loader } from '../ui/Loader';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Shows the latest news as cards, with a button that leads to all news. */
export const TeamNewsTile = () =>
  Lib.Feature.isAvailable('news') ? <LatestNews /> : <HomeFeedEmptyTile />;

function LatestNews() {
  const { list, news } = useNews(5);
  const [title, subtitle] = wording();
  return (
    <PlainTile
      icon="news"
      title={title}
      subtitle={subtitle}
      style={styles.tile}
      testID="TeamNewsTileView"
    >
      {news ? (
        <Carousel
          itemWidth={cardWidth}
          firstItem={1}
          data={news}
          containerCustomStyle={styles.cards}
          renderItem={({ item }) => (
            <View style={[styles.card, Theme.shadow()]}>
              <BaseContent content={item} width={cardWidth} imageHeight={150} />
            </View>
          )}
        />
      ) : (
        <ListStatus list={list} skeleton={<Loader style={styles.loader} />} what="The news" />
      )}
      <AwesomeButton
        text="More News"
        style={{ width: Dimensions.SCREEN_WIDTH - 80 }}
        onPress={() => Lib.Router.goto('feed', { include: newsFeed, source: 'team_news_tile' })}
      />
    </PlainTile>
  );
}

/**
 * The order counts: a program with a league gets the team wording even if a later check would
 * match as well. Programs that match nothing end up with the plain 'News'.
 */
function wording(): [title: string, subtitle: string] {
  const { Program } = Lib;
  if (Program.league()) {
    return ['Team Updates', 'Keep up with your favorite teams and players.'];
  }
  if (Program.is('track-perks')) {
    return ['NASCAR Updates', 'Keep up with your favorite drivers.'];
  }
  if (Program.is('my-lustre-perks')) {
    return ['Beauty Updates', 'Keep up with the latest in beauty tips and news.'];
  }
  return ['News', 'Keep up with the latest news.'];
}

/**
 * The carousel's step and the content of a card both use this width and must agree. On a screen
 * 390 wide it is 240, which leaves 150 beside the card.
 */
const cardWidth = Dimensions.SCREEN_WIDTH - 150;
/**
 * Cards and loader share this height and a bottom margin of 10, so the button below does not jump
 * when the news replaces the loader.
 */
const height = 290;

const styles = StyleSheet.create({
  tile: { marginHorizontal: 0, paddingHorizontal: 0 },
  cards: { marginBottom: 10 },
  card: { height, borderRadius: 10 },
  loader: {
    width: Dimensions.SCREEN_WIDTH - 30,
    height,
    flexGrow: 0,
    marginBottom: 10,
    borderRadius: 10,
  },
});
