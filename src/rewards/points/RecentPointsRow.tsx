import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { formatNumber, toPoints } from '../../lib/records/points';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import type { RewardRecord } from '../Reward';
import { dayTitle } from './dayTitle';

interface Props {
  reward: RewardRecord;
  width?: number;
}

/** What the member got points for, and when. */
export const RecentPointsRow = memo(function RecentPointsRow({
  reward: { date, notes, points },
  width = Dimensions.SCREEN_WIDTH - 60,
}: Props) {
  return (
    <View style={[styles.row, { width }]}>
      <View style={styles.texts}>
        {date && (
          <Text style={[styles.day, { color: Theme.text('sub') }]}>{dayTitle(timeOf(date))}</Text>
        )}
        <Text style={[styles.notes, { color: Theme.text() }]}>{notes}</Text>
      </View>
      <Text style={[styles.points, { color: Theme.gold() }, Theme.textShadow()]}>
        +{formatNumber(toPoints(points))}
      </Text>
    </View>
  );
});

/** Without a time it is a day on this phone. */
const timeOf = (date: string) => (date.includes('T') ? new Date(date) : TimeHelper.dayOf(date));

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 14 },
  texts: { flex: 1, marginRight: 15 },
  day: { marginBottom: 6, fontSize: 13 },
  notes: { fontSize: 16, lineHeight: 21, fontWeight: 'bold' },
  points: { fontSize: 18, fontWeight: 'bold' },
});
