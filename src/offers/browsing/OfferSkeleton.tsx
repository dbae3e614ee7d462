/*
 * Draws placeholders for the icon, names, points and button of an offer, in the order in which the
 * loaded offer shows them.
 */
import { StyleSheet, View } from 'react-native';
import { Dimensions } from '../../ui/Dimensions';
import { Skeleton } from '../../ui/Skeleton';

/** Shown while an offer loads. */
export const OfferSkeleton = () => (
  <Skeleton style={styles.column}>
    <View style={styles.app}>
      <View style={styles.icon} />
      <View style={styles.names}>
        <View style={styles.title} />
        <View style={styles.publisher} />
      </View>
    </View>
    <View style={styles.points} />
    <View style={styles.button} />
  </Skeleton>
);

/**
 * The same fraction as in `OfferHeader`: 350 / 3.5 = 100 points, so placeholder and icon have
 * equal size.
 */
const iconSize = Dimensions.SCREEN_WIDTH / 3.5;

/**
 * `app` stretches and therefore starts at the left, while the points and the button are centred by
 * `column`. The button leaves 60 points free, 30 on each side.
 */
const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', alignItems: 'center', paddingTop: 15 },
  app: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', paddingHorizontal: 20 },
  icon: { width: iconSize, height: iconSize, borderRadius: 15 },
  names: { marginLeft: 20 },
  title: { width: 160, height: 26, borderRadius: 5 },
  publisher: { width: 120, height: 14, marginTop: 8, borderRadius: 5 },
  points: { width: 180, height: 44, marginVertical: 18, borderRadius: 5 },
  button: { width: Dimensions.SCREEN_WIDTH - 60, height: 60, marginTop: 7, borderRadius: 7 },
});
