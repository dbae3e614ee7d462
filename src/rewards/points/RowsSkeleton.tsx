/*
 * Draws six grey rows, each with a short bar for the day and a full-width bar for the text, in the
 * width that `RecentPointsRow` has by default.
 */
import { StyleSheet, View } from 'react-native';
import { Dimensions } from '../../ui/Dimensions';
import { Skeleton } from '../../ui/Skeleton';

/**
 * The numbers serve as keys only; their count sets how many rows appear.
 */
const rows = [1, 2, 3, 4, 5, 6];

/** Placeholder for lists of points while they load. */
export const RowsSkeleton = () => (
  <Skeleton style={styles.list}>
    {rows.map((row) => (
      <View key={row} style={styles.row}>
        <View style={styles.day} />
        <View style={styles.text} />
      </View>
    ))}
  </Skeleton>
);

/**
 * The bars fill 12 + 9 + 18 = 39 of a row's 70, which leaves 15.5 above and below.
 */
const styles = StyleSheet.create({
  list: { width: Dimensions.SCREEN_WIDTH - 60, alignSelf: 'center' },
  row: { height: 70, justifyContent: 'center' },
  day: { width: 120, height: 12, borderRadius: 6 },
  text: { width: '100%', height: 18, marginTop: 9, borderRadius: 9 },
});
