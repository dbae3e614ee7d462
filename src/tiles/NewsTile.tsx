import { StyleSheet, View } from 'react-native';
import { Theme } from '../account/Theme';
import { BaseContent } from '../feeds/content/BaseContent';
import { newsFeed, useNews } from '../feeds/content/useNews';
import { LegacyTile } from '../feeds/legacy/LegacyTile';
import { Lib } from '../lib/Lib';
import { Button } from '../ui/Button';
import { Carousel } from '../ui/Carousel';
import { Dimensions } from '../ui/Dimensions';
import { Skeleton } from '../ui/Skeleton';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';

/** Shows the latest news in the older feeds, to members who have finished their first days. */
export function NewsTile() {
  const { CheckPoints, Feature } = Lib;
  const isShown =
    Feature.isAvailable('news') && (CheckPoints.phase2Enabled() || Feature.iosPrerelease());
  return isShown ? <News /> : <HomeFeedEmptyTile />;
}

function News() {
  const { news, hasNone } = useNews(5);
  if (hasNone) return <HomeFeedEmptyTile />;
  return (
    <LegacyTile
      tag="NEWS"
      title="News & Updates"
      text="Keep up on the latest from multiple players & teams"
      testID="NewsTile"
    >
      {news ? (
        <Carousel
          testID="NewsCarousel"
          sliderWidth={Dimensions.SCREEN_WIDTH - 20}
          itemWidth={cardWidth}
          firstItem={1}
          data={news}
          renderItem={({ item }) => (
            <View style={[styles.card, Theme.shadow({}, true)]}>
              <BaseContent content={item} width={cardWidth} imageHeight={150} />
            </View>
          )}
          containerCustomStyle={styles.carousel}
          contentContainerCustomStyle={styles.cards}
        />
      ) : (
        <Skeleton style={[styles.carousel, styles.cards]}>
          <View style={[styles.card, styles.placeholder]}>
            <View style={styles.picture} />
            <View style={styles.line} />
            <View style={[styles.line, styles.shortLine]} />
          </View>
        </Skeleton>
      )}
      <Button
        text="View More"
        buttonType="blue"
        onPress={() => Lib.Router.goto('feed', { include: newsFeed, source: 'home_feed_news' })}
      />
    </LegacyTile>
  );
}

const cardWidth = Dimensions.SCREEN_WIDTH - 100;

const styles = StyleSheet.create({
  // Extends the carousel to the edges of the frame.
  carousel: { marginTop: 10, marginHorizontal: -15 },
  cards: { paddingVertical: 20 },
  card: { height: 290, borderRadius: 10 },
  placeholder: { width: cardWidth, alignSelf: 'center', overflow: 'hidden' },
  picture: { height: 150, marginBottom: 6 },
  line: { height: 16, marginTop: 10, marginHorizontal: 16, borderRadius: 8 },
  shortLine: { width: '50%' },
});
