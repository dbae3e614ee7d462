/*
 * Chooses between a loader, a page with a message and a scrolling list, judging by `data` and
 * `hasFailed` of the list it is given. It loads nothing itself: pulling down calls the `refresh`
 * that came with the list, both on the message page and on the cards.
 */
import type { ReactElement, ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { Served } from '../../lib/useServerData';
import { Background } from '../../ui/Background';
import { Empty } from '../../ui/Empty';
import { Loader } from '../../ui/Loader';
import { Page } from '../../ui/Page';
import { RefreshControl } from '../../ui/RefreshControl';

interface Props<Item> {
  list: Served<Item[]>;
  /**
   * Gets the item only, not its index. The key is set by the list, so the card needs none.
   */
  renderCard: (item: Item) => ReactElement;
  /** For a list without items. */
  empty: ReactNode;
  testID?: string;
}

/** A screen with cards of a list that a server has. */
export function CardList<Item extends { id?: number }>({
  list: { data, hasFailed, refresh, isRefreshing },
  renderCard,
  empty,
  testID,
}: Props<Item>) {
  // A failure without data must pass this line, or the loader would stay and the member could not
  // pull to retry.
  if (!data && !hasFailed) return <Loader />;
  // Covers both undefined and []. An empty array is an answer, so it shows `empty`; undefined
  // means that loading failed.
  if (!data?.length) {
    return (
      <Page onRefresh={refresh} isRefreshing={isRefreshing} style={styles.centred}>
        {data ? (
          empty
        ) : (
          <Empty
            icon="pika|star"
            message="We couldn't load your rewards. Pull the page down to try again."
          />
        )}
      </Page>
    );
  }
  // Cards that are there stay visible even if `hasFailed` is set. An item without an id takes its
  // position as key, while an id of 0 is kept.
  return (
    <View style={styles.page}>
      <FlatList
        testID={testID}
        data={data}
        keyExtractor={({ id }, index) => `${id ?? index}`}
        renderItem={({ item }) => renderCard(item)}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
        contentContainerStyle={styles.list}
        initialNumToRender={5}
        // A few rows each frame, and a screen of them on each side.
        maxToRenderPerBatch={3}
        windowSize={3}
      />
      <Background />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  centred: { justifyContent: 'center', paddingHorizontal: 30 },
  list: { padding: 15, paddingBottom: 40 },
});
