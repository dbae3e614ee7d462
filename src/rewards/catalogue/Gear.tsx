import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { ArrayHelper } from '../../lib/ArrayHelper';
import { Lib } from '../../lib/Lib';
import { useServerPages } from '../../lib/useServerData';
import { Background } from '../../ui/Background';
import { DidNotLoad } from '../../ui/DidNotLoad';
import { Empty } from '../../ui/Empty';
import { Loader } from '../../ui/Loader';
import { RefreshControl } from '../../ui/RefreshControl';
import type { PrizeRecord } from '../records';
import { firstChoice, GearFilter } from './GearFilter';
import { PrizeRow } from './PrizeRow';
import { PrizesHeader } from './PrizesHeader';

declare module '../../lib/useServerData' {
  interface ServerData {
    gear: PrizeRecord[];
  }
}

interface Props {
  /** Name of a collection that comes before the rest. */
  prize_collection?: string;
  /** In "shopping" the gear is sold for money. */
  mode?: string;
}

/** The gear of all teams, with filters. */
export function Gear({ prize_collection, mode }: Props) {
  const [choice, setChoice] = useState(firstChoice);
  const [initial] = useState(choice);
  const collection = choice === initial ? prize_collection : undefined;
  const { items, hasFailed, loadMore, refresh, isRefreshing } = useServerPages(
    ['gear', choice, collection],
    async (page) =>
      (page === 1 && collection && (await loadCollection(collection))) ||
      Lib.Prize.gear({ ...choice, page }),
  );
  // Gear that costs nothing is not on offer.
  const gear = (items ?? []).filter(({ earn_points }) => earn_points !== 0);

  return (
    <View style={styles.page}>
      <Background />
      <GearFilter mode={mode} choice={choice} onChange={setChoice} />
      {!items && (!hasFailed || isRefreshing) ? (
        <Loader style={styles.list} />
      ) : (
        <FlatList
          data={ArrayHelper.pairArray(gear)}
          keyExtractor={(_pair, index) => `${index}`}
          renderItem={({ item }) => <PrizeRow items={item} mode={mode} />}
          ListHeaderComponent={<PrizesHeader type="gear" />}
          ListHeaderComponentStyle={styles.header}
          ListEmptyComponent={
            hasFailed ? (
              <DidNotLoad onRetry={refresh} />
            ) : (
              <Empty
                icon="pika|medal"
                message="No gear available at this time. Check back later!"
              />
            )
          }
          refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
          onEndReached={loadMore}
          onEndReachedThreshold={1}
          initialNumToRender={3}
          maxToRenderPerBatch={3}
          windowSize={5}
          style={styles.list}
        />
      )}
    </View>
  );
}

/** Nothing for a collection that holds nothing. */
async function loadCollection(name: string): Promise<PrizeRecord[] | undefined> {
  const prizes = await Lib.PrizeCollection.find(name);
  return prizes?.length ? prizes : undefined;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { flex: 1 },
  header: { backgroundColor: Colors.offWhite },
});
