import { memo, useEffect, useRef, useState } from 'react';
import {
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { Throttle } from '../../lib/Throttle';
import { useLive } from '../../lib/useLive';
import { useServerPages } from '../../lib/useServerData';
import { useViewed } from '../../lib/useViewed';
import { Background } from '../../ui/Background';
import { DidNotLoad } from '../../ui/DidNotLoad';
import { Dimensions } from '../../ui/Dimensions';
import { Empty } from '../../ui/Empty';
import { RefreshControl } from '../../ui/RefreshControl';
import { Row } from '../../ui/Row';
import { Unavailable } from '../../ui/Unavailable';
import { BackToTopButton } from './BackToTopButton';
import type { ContentItem } from './Content';
import { ContentFeedSkeleton } from './ContentFeedSkeleton';
import { newsFeed } from './useNews';

declare module '../../lib/useServerData' {
  interface ServerData {
    content: ContentItem[];
  }
}

interface Props {
  /** Templates that are left out; the servers still send some that are for newcomers only. */
  exclude?: readonly string[];
  /** The only templates that show; an empty list lets all of them through. */
  include?: readonly string[];
  /** Asks the servers for something special: `{ sports_team_player_id: 7 }`. */
  params?: object;
  /** The screen that the member came from. */
  source?: string;
}

/** Everything there is to read, page by page. */
export function ContentFeed({ source = '', ...props }: Props) {
  useViewed('content_feed_viewed', { source });
  return Lib.Feature.isAvailable('news') ? <Feed {...props} /> : <Unavailable />;
}

function Feed({ exclude, include = newsFeed, params }: Omit<Props, 'source'>) {
  const [excluded] = useState(() => exclude ?? notForThisMember());
  const { items, hasFailed, hasMore, loadMore, refresh, isRefreshing } = useServerPages(
    ['content', params],
    (page) => Lib.Content.page({ page, feed_config: '3.1', ...params }),
  );
  const isComing = items ? hasMore : !hasFailed || isRefreshing;
  const shown = withoutDoubles(items).filter((item) => isWanted(item, include, excluded));

  const list = useRef<FlatList<ContentItem>>(null);
  /** How many items the list had when it came to its end. */
  const endedAt = useRef(0);
  const goOn = () => {
    endedAt.current = shown.length;
    loadMore();
  };
  // The list tells of each end once. It may stand there still: after a page of which nothing shows,
  // or after a refresh that came before the next page.
  // biome-ignore lint/correctness/useExhaustiveDependencies: with every page and refresh
  useEffect(() => {
    if (items && shown.length === endedAt.current) loadMore();
  }, [items?.length, isRefreshing]);

  const [isFarDown, setFarDown] = useState(false);
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    Throttle.daily('scroll/content/feed', () => Lib.Event.track('scroll_content_feed'));
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    setFarDown(contentOffset.y > Dimensions.SCREEN_HEIGHT);
    // The placeholders come into view: an answer was lost, or the member is quick.
    if (contentSize.height - layoutMeasurement.height - contentOffset.y < nearEnd) goOn();
  };

  const { SupportButton } = Lib;
  return (
    <View style={styles.page}>
      <Background />
      <FlatList
        ref={list}
        testID="Content Feed"
        data={shown}
        keyExtractor={keyOf}
        renderItem={({ item }) => <Entry item={item} />}
        ListEmptyComponent={
          isComing ? null : items ? (
            <Empty message="Nothing to read right now." />
          ) : (
            <DidNotLoad what="The news" onRetry={refresh} />
          )
        }
        ListFooterComponent={isComing ? ContentFeedSkeleton : null}
        refreshControl={
          <RefreshControl
            refreshing={isRefreshing}
            onRefresh={refresh}
            // On iOS only the sign has a colour, on Android also its ground.
            tintColor={Theme.contrastColor()}
            progressBackgroundColor={Theme.contrastColor()}
            colors={[Colors.offWhite]}
          />
        }
        onEndReached={goOn}
        // The list may not tell of its end before it fills the screen.
        onContentSizeChange={(_width, height) => {
          if (height < Dimensions.SCREEN_HEIGHT + nearEnd) goOn();
        }}
        onEndReachedThreshold={1.5}
        onScroll={follow}
        scrollEventThrottle={100}
        initialNumToRender={3}
        maxToRenderPerBatch={3}
        windowSize={5}
        contentContainerStyle={styles.content}
      />
      {!isFarDown && maySeeSupport() ? (
        <SupportButton location="content_feed" />
      ) : (
        <BackToTopButton
          rotation={isFarDown ? 0 : 180}
          onPress={() => list.current?.scrollToOffset({ offset: 1 })}
        />
      )}
    </View>
  );
}

const nearEnd = 500;

/** Spares the items that stand already when others join them. */
const Entry = memo(({ item }: { item: ContentItem }) => {
  useLive();
  return (
    <View style={styles.entry}>
      <Row draw={() => Lib.RouteRegistry.renderTemplate(item)} />
    </View>
  );
});

/** New articles move the others down: the last of one page may come again on the next. */
const withoutDoubles = (items: readonly ContentItem[] = []) => [
  ...new Map(items.map((item) => [keyOf(item), item])).values(),
];

const keyOf = (item: ContentItem) => String(item.id ?? JSON.stringify(item));

function isWanted(
  { template }: ContentItem,
  include: readonly string[],
  exclude: readonly string[],
) {
  if (!template || !Lib.RouteRegistry.get(template)) return false;
  if (Lib.Feature.iosPrerelease() && !beforeRelease.has(template)) return false;
  return !exclude.includes(template) && (!include.length || include.includes(template));
}

const beforeRelease = new Set(['news', 'takesurvey', 'introduction']);

/** Only newcomers see the schedule among the news. */
function notForThisMember() {
  const { number } = Lib.Member.session();
  return number && number < 5 ? ['featured_offer'] : ['featured_offer', 'schedule_carousel'];
}

function maySeeSupport() {
  const { player_created_at, created_at } = Lib.Member.current;
  return Lib.Member.isDeveloper() || (player_created_at ?? created_at ?? '') > '2017-01-27';
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingTop: 10, paddingBottom: 90 },
  entry: { marginBottom: 15, overflow: 'hidden' },
});
