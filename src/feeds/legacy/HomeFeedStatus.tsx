/*
 * Lines up four figures in a row: total points, today's points, the progress to the reward and the
 * progress of the day. They come from Lib.Member and Lib.Prize and are turned into text before the
 * row is built.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { formatNumber, toPoints } from '../../lib/records/points';
import { Text } from '../../ui/Text';
import { LegacyTile } from './LegacyTile';

/** The member's points in one line. */
export function HomeFeedStatus() {
  const isShown = Lib.CheckPoints.phase2Enabled();
  const points = toPoints(Lib.Member.current.points);
  const today = toPoints(Lib.Member.current.daily_points);
  const percent = Lib.Member.percentToday();
  // The layout goes by position: the first two columns are wide and the fourth is aligned to the
  // right. Reordering or adding values means adapting the indexes below.
  const values = [
    ['TOTAL', formatNumber(points)],
    ['TODAY', formatNumber(today)],
    ['REWARD', `${Lib.Prize.progress()}%`],
    ['5K/DAY', `${percent}%`],
  ];
  return (
    <LegacyTile tag="STATUS" isShown={isShown}>
      <View style={styles.row}>
        {values.map(([label, value], index) => (
          <View
            key={label}
            style={[index < 2 ? styles.wide : styles.narrow, index === 3 && styles.last]}
          >
            <Text style={styles.label}>{label}</Text>
            <Text numberOfLines={1} style={styles.value}>
              {value}
            </Text>
          </View>
        ))}
      </View>
    </LegacyTile>
  );
}

/**
 * The columns share the width 1.5 : 1.5 : 1 : 1. In a row of 315, the three gaps take 15, which
 * leaves 90 for each wide column and 60 for each narrow one.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: 5, marginTop: 5 },
  wide: { flex: 1.5 },
  narrow: { flex: 1 },
  last: { alignItems: 'flex-end' },
  label: { color: Colors.gray6, fontSize: 11 },
  value: { marginTop: 2, fontSize: 18, lineHeight: 24, fontWeight: 'bold' },
});
