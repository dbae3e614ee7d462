import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Dimensions } from '../../ui/Dimensions';
import { Skeleton } from '../../ui/Skeleton';

export const ContentFeedSkeleton = () => (
  <View>
    <Card />
    <Card />
  </View>
);

const Card = () => (
  <Skeleton style={styles.card}>
    <View style={styles.picture} />
    <View style={styles.text}>
      <View style={styles.title} />
      <View style={styles.more}>
        <View style={styles.icon} />
        <View style={styles.readMore} />
      </View>
    </View>
  </Skeleton>
);

const styles = StyleSheet.create({
  card: {
    width: Dimensions.SCREEN_WIDTH - 20,
    alignSelf: 'center',
    marginBottom: 15,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: Colors.offWhite,
  },
  picture: { height: Dimensions.SCREEN_WIDTH - 140 },
  text: { gap: 12, padding: 16 },
  title: { height: 38 },
  more: { flexDirection: 'row', gap: 6 },
  icon: { width: 15, height: 15 },
  readMore: { width: 60, height: 15 },
});
