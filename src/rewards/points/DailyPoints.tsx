import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { Empty } from '../../ui/Empty';
import { GrowingRows } from '../../ui/GrowingRows';
import { DailyPointsRow } from './DailyPointsRow';
import { RowsSkeleton } from './RowsSkeleton';

/** What the member has earned each day, for a page that scrolls. */
export function DailyPoints() {
  const days = Object.entries(Lib.DailyBonus.daily_points_history).filter(([day]) =>
    day.includes('-'),
  );
  if (!Lib.DailyBonus.hasHistory) return <RowsSkeleton />;
  if (!days.length) {
    return (
      <Empty
        icon="pika|star"
        message="No daily points to show yet. Get going!"
        way={{ text: 'Earn Points', onPress: () => Lib.Router.goHome() }}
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
