/*
 * Draws placeholder shapes in the arrangement of the loaded list, so that the page keeps its
 * outline when the offers arrive: a featured card, two lines of hints and two rows of apps.
 */
import { StyleSheet, View } from 'react-native';
import { Dimensions } from '../../ui/Dimensions';
import { Skeleton } from '../../ui/Skeleton';

/**
 * The letters are only React keys. The first letter of a row is also the key of that row, so it
 * must differ between rows.
 */
const grid = [
  ['a', 'b', 'c'],
  ['d', 'e', 'f'],
];

/** Shown while the offers load. */
export const MoreAppsSkeleton = () => (
  <Skeleton style={styles.column}>
    <View style={styles.pill} />
    <View style={styles.card} />
    <View style={styles.row}>
      <View style={styles.points} />
      <View style={styles.hint} />
    </View>
    <View style={styles.row}>
      <View style={styles.disc} />
      <View style={styles.hint} />
    </View>
    {grid.map((apps) => (
      <View key={apps[0]} style={styles.apps}>
        {apps.map((app) => (
          <View key={app} style={styles.app}>
            <View style={styles.icon} />
            <View style={styles.iconPoints} />
          </View>
        ))}
      </View>
    ))}
  </Skeleton>
);

/**
 * Computed once, when the module loads. A screen width of 400 gives 100, hence icons of 90 points
 * above bars of 100.
 */
const quarter = Dimensions.SCREEN_WIDTH / 4;

/**
 * The negative margin of `pill` is half its height, so the top edge of the card runs through its
 * middle. `zIndex` keeps the pill in front of the card, which is drawn after it.
 */
const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', alignItems: 'center' },
  pill: { zIndex: 1, width: 100, height: 40, marginBottom: -20, borderRadius: 20 },
  card: { width: Dimensions.SCREEN_WIDTH - 30, height: 170, marginBottom: 20, borderRadius: 15 },
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: 10 },
  points: { width: 90, height: 30, marginRight: 8, borderRadius: 15 },
  disc: { width: 30, height: 30, marginRight: 8, borderRadius: 15 },
  hint: { width: 120, height: 20, borderRadius: 5 },
  apps: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'space-around' },
  app: { alignItems: 'center', marginTop: 10, marginBottom: 10 },
  icon: { width: quarter - 10, height: quarter - 10, borderRadius: 10 },
  iconPoints: { width: quarter, height: 30, marginTop: 10, borderRadius: 15 },
});
