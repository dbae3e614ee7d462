import { memo, useRef, useState } from 'react';
import {
  type FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native';
import { Lib } from '../../lib/Lib';
import { useLive } from '../../lib/rendering/useLive';
import { useServerPages } from '../../lib/server/useServerPages';
import { Throttle } from '../../lib/Throttle';
import { useViewed } from '../../lib/tracking/useViewed';
import { Dimensions } from '../../ui/Dimensions';
import { Empty } from '../../ui/Empty';
import { List } from '../../ui/List';
import { Unavailable } from '../../ui/Unavailable';
import { BackToTopButton } from './BackToTopButton';
import type { ContentItem } from './Content';
import { ContentFeedSkeleton } from './ContentFeedSkeleton';
import { newsFeed } from './useNews';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    content: ContentItem[];
  }
}

interface Props {
  /** The templates to leave out. By default, these include one that is only for new members. */
  exclude?: readonly string[];
  /** The only templates to show. An empty list means all. */
  include?: readonly string[];
  /** More parameters for the request, such as `{ sports_team_player_id: 7 }`. */
  params?: object;
  /** The screen that opened this one, for tracking. */
  source?: string;
}

/** The news feed, which loads page by page. */
export function ContentFeed({ source = '', ...props }: Props) {
  useViewed('content_feed_viewed', { source });
  return Lib.Feature.isAvailable('news') ? <Feed {...props} /> : <Unavailable />;
}

function Feed({ exclude, include = newsFeed, params }: Omit<Props, 'source'>) {
  const { data, ...served } = useServerPages(
    ['content', params],
    (page) => Lib.Content.page({ page, feed_config: '3.1', ...params }),
    // New articles would move those that the member is reading.
    { refreshOnReturn: false },
  );
  const [excluded] = useState(() => exclude ?? notForThisMember());

  const list = useRef<FlatList<ContentItem>>(null);
  const [isFarDown, setFarDown] = useState(false);
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    Throttle.daily('scroll/content/feed', () => Lib.Event.track('scroll_content_feed'));
    setFarDown(nativeEvent.contentOffset.y > Dimensions.SCREEN_HEIGHT);
  };

  const { SupportButton } = Lib;
  return (
    <View style={styles.page}>
      <List
        ref={list}
        testID="Content Feed"
        list={{ ...served, data: data?.filter((item) => isWanted(item, include, excluded)) }}
        renderRow={(item) => <Entry item={item} />}
        skeleton={<ContentFeedSkeleton />}
        empty={<Empty message="Nothing to read right now." />}
        what="The news"
        onScroll={handleScroll}
        style={styles.content}
      />
      {!isFarDown && canSeeSupport() ? (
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

/** Memoized, so that a new page doesn't re-render the items above it. */
const Entry = memo(({ item }: { item: ContentItem }) => {
  useLive();
  return <View style={styles.entry}>{Lib.RouteRegistry.renderTemplate(item)}</View>;
});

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

/** Only new members see the schedule in the news feed. */
function notForThisMember() {
  const { number } = Lib.Member.session();
  return number && number < 5 ? ['featured_offer'] : ['featured_offer', 'schedule_carousel'];
}

function canSeeSupport() {
  const { player_created_at, created_at } = Lib.Member.current;
  return Lib.Member.isDeveloper() || (player_created_at ?? created_at ?? '') > '2017-01-27';
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingHorizontal: 0, paddingTop: 10, paddingBottom: 90 },
  entry: { marginBottom: 15, overflow: 'hidden' },
});
