import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { ArrayHelper } from '../../lib/ArrayHelper';
import { Lib } from '../../lib/Lib';
import { useServerPages } from '../../lib/server/useServerPages';
import { Empty } from '../../ui/Empty';
import { List } from '../../ui/List';
import type { PrizeRecord } from '../records';
import { firstChoice, GearFilter } from './GearFilter';
import { PrizeRow } from './PrizeRow';
import { PrizesHeader } from './PrizesHeader';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    gear: PrizeRecord[];
  }
}

interface Props {
  /** Name of a collection that is shown first. */
  prize_collection?: string;
  /** "shopping" offers the gear for money. */
  mode?: string;
}

/** The gear of all teams, with filters. */
export function Gear({ prize_collection, mode }: Props) {
  const [choice, setChoice] = useState(firstChoice);
  const [initial] = useState(choice);
  const collection = choice === initial ? prize_collection : undefined;
  const { data, ...list } = useServerPages(
    ['gear', choice, collection],
    async (page) =>
      (page === 1 && collection && (await loadCollection(collection))) ||
      Lib.Prize.gear({ ...choice, page }),
  );
  // Gear without a price can't be ordered.
  const gear = data?.filter(({ earn_points }) => earn_points !== 0);

  return (
    <List
      list={{ ...list, data: gear && ArrayHelper.pairArray(gear) }}
      header={
        <>
          <GearFilter mode={mode} choice={choice} onChange={setChoice} />
          <View style={styles.header}>
            <PrizesHeader type="gear" />
          </View>
        </>
      }
      renderRow={(pair) => <PrizeRow items={pair} mode={mode} />}
      empty={
        <Empty icon="pika|medal" message="No gear available at this time. Check back later!" />
      }
      style={styles.list}
    />
  );
}

/** Returns undefined for an empty collection, so that the catalogue takes its place. */
async function loadCollection(name: string): Promise<PrizeRecord[] | undefined> {
  const prizes = await Lib.PrizeCollection.find(name);
  return prizes?.length ? prizes : undefined;
}

const styles = StyleSheet.create({
  list: { padding: 0 },
  header: { backgroundColor: Colors.offWhite },
});
