/*
 * Draws one line of a points history: the day above the reward's notes on the left, the gold
 * points on the right. The day comes from the reward by way of `earnedAt` and `dayTitle`, the
 * number by way of `toPoints` and `formatNumber`. The row keeps no state, and `memo` skips a
 * render while `reward` and `width` are the same, so a changed reward must arrive as a new object.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { formatNumber, toPoints } from '../../lib/records/points';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import { earnedAt } from '../earnedAt';
import type { RewardRecord } from '../Reward';
import { dayTitle } from './dayTitle';

interface Props {
  reward: RewardRecord;
  /**
   * Without it, the row is 60 narrower than the screen, for example 330 on a screen of 390.
   * `RowsSkeleton` has that width too.
   */
  width?: number;
}

/** Shows a reward with its date and points. */
export const RecentPointsRow = memo(function RecentPointsRow({
  reward,
  width = Dimensions.SCREEN_WIDTH - 60,
}: Props) {
  // An unreadable date gives "", and then the day's line is left out so that the notes stand
  // alone.
  const day = dayTitle(earnedAt(reward));
  return (
    <View style={[styles.row, { width }]}>
      <View style={styles.texts}>
        {day !== '' && <Text style={[styles.day, { color: Theme.text('sub') }]}>{day}</Text>}
        <Text style={[styles.notes, { color: Theme.text() }]}>{reward.notes}</Text>
      </View>
      <Text style={[styles.points, { color: Theme.gold() }, Theme.textShadow()]}>
        +{formatNumber(toPoints(reward.points))}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 14 },
  texts: { flex: 1, marginRight: 15 },
  day: { marginBottom: 6, fontSize: 13 },
  notes: { fontSize: 16, lineHeight: 21, fontWeight: 'bold' },
  points: { fontSize: 18, fontWeight: 'bold' },
});
