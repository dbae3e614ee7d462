import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { Empty } from '../../ui/Empty';
import { GrowingRows } from '../../ui/GrowingRows';
import { ListStatus } from '../../ui/List';
import { DailyPointsRow } from './DailyPointsRow';
import { RowsSkeleton } from './RowsSkeleton';
import { useDailyPoints } from './useDailyPoints';

/** Lists the member's points per day. Must be inside a page that scrolls. */
export function DailyPoints() {
  const list = useDailyPoints();
  const days = Object.entries(list.data ?? {}).filter(([day]) => day.includes('-'));
  if (!days.length) {
    return (
      <ListStatus
        list={list}
        skeleton={<RowsSkeleton />}
        what="The list of your points"
        empty={
          <Empty
            icon="pika|star"
            message="No daily points to show yet. Get going!"
            action={{ text: 'Earn Points', onPress: () => Lib.Router.goHome() }}
          />
        }
      />
    );
  }
  return (
    <View style={styles.list} testID="DailyPoints">
      <GrowingRows
        items={days}
        renderRow={([day, points]) => <DailyPointsRow day={day} points={points} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ list: { alignItems: 'center' } });
