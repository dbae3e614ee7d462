import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../../ui/Skeleton';

const places = [1, 2, 3, 4];

/** The placeholder while the gift cards load. */
export const GiftCardsSkeleton = () => (
  <Skeleton style={styles.list}>
    {places.map((key) => (
      <View key={key} style={styles.cell}>
        <View style={styles.picture} />
        <View style={styles.name} />
        <View style={styles.points} />
        <View style={styles.button} />
      </View>
    ))}
  </Skeleton>
);

const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '50%', alignItems: 'center', padding: 10 },
  picture: { width: '100%', aspectRatio: 1.5, marginTop: 14, borderRadius: 7 },
  name: { width: '80%', height: 15, marginTop: 10, borderRadius: 7 },
  points: { width: '50%', height: 15, marginTop: 8, borderRadius: 7 },
  button: { width: '100%', height: 40, marginTop: 10, borderRadius: 7 },
});
