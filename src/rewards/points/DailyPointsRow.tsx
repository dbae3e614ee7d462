import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { formatNumber, toPoints } from '../../lib/records/points';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { Dimensions } from '../../ui/Dimensions';
import { SVG } from '../../ui/icons/SVG';
import { ProgressBar } from '../../ui/ProgressBar';
import { Text } from '../../ui/Text';
import { dayTitle } from './dayTitle';

interface Props {
  /** Date such as "2026-03-22". */
  day: string;
  points?: number | null;
  width?: number;
}

/** Shows a day's progress towards the daily goal. The star lights up when the goal is reached. */
export const DailyPointsRow = memo(function DailyPointsRow({
  day,
  points,
  width = Dimensions.SCREEN_WIDTH - 60,
}: Props) {
  const goal = Lib.DailyBonus.goal();
  const earned = toPoints(points);
  const percent = goal && Math.floor((earned / goal) * 100);
  return (
    <View style={[styles.row, { width }]}>
      <View style={styles.progress}>
        <View style={styles.line}>
          <Text style={[styles.day, { color: Theme.text('sub') }]}>
            {dayTitle(TimeHelper.dayOf(day))}
          </Text>
          <Text style={{ color: Theme.text() }}>
            <Text style={[styles.points, { color: Theme.text() }]}>{formatNumber(earned)}</Text>
            {goal > 0 && `/${goal / 1000}k`}
          </Text>
        </View>
        <ProgressBar percent={percent} backgroundColor={Theme.track()} style={styles.bar} />
      </View>
      <SVG name="star" size={27} style={percent < 100 && styles.faded} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 14 },
  progress: { flex: 1, marginRight: 15 },
  line: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  day: { fontSize: 13 },
  points: { fontSize: 16, fontWeight: 'bold' },
  bar: { width: '100%', height: 20 },
  faded: { opacity: 0.5 },
});
