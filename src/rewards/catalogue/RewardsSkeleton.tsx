import { StyleSheet, View } from 'react-native';
import { Dimensions } from '../../ui/Dimensions';
import { Skeleton } from '../../ui/Skeleton';

/** The placeholder while the tabs of the rewards screen load. */
export const RewardsSkeleton = () => (
  <Skeleton style={styles.page}>
    <View style={styles.tabs} />
    <View style={styles.content} />
  </Skeleton>
);

const width = Dimensions.SCREEN_WIDTH - 30;

const styles = StyleSheet.create({
  page: { alignItems: 'center' },
  tabs: { width, height: 40, marginVertical: 40, borderRadius: 20 },
  content: { width, height: Dimensions.SCREEN_HEIGHT - 240, borderRadius: 10 },
});
