import { StyleSheet, View } from 'react-native';
import { Dimensions } from '../../ui/Dimensions';
import { Skeleton } from '../../ui/Skeleton';

/** The placeholder for a list that is loading. */
export const ListSkeleton = () => (
  <Skeleton>
    {[0, 1, 2, 3].map((index) => (
      <View key={index} style={styles.row} />
    ))}
  </Skeleton>
);

const styles = StyleSheet.create({
  row: { width: Dimensions.SCREEN_WIDTH - 30, height: 56, marginBottom: 8, borderRadius: 10 },
});
