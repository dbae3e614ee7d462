import { StyleSheet, View } from 'react-native';
import { Assets } from '../account/Assets';
import { Colors } from '../account/Colors';
import { Carousel } from '../ui/Carousel';
import { Dimensions } from '../ui/Dimensions';
import { Image } from '../ui/Image';

interface Props {
  /** The names of the pictures without "rating-". */
  ratings: readonly string[];
  height: number;
  onSnapToItem?: (index: number) => void;
}

/** Shows reviews from the app store, one on each card. */
export const RatingCards = ({ ratings, height, onSnapToItem }: Props) => (
  <Carousel
    itemWidth={Dimensions.SCREEN_WIDTH - 60}
    firstItem={1}
    data={ratings}
    onSnapToItem={onSnapToItem}
    renderItem={({ item }) => (
      <View style={styles.card}>
        <Image
          source={{ uri: Assets.img(`ratings/rating-${item}.png?v=2`) }}
          resizeMode="contain"
          style={[styles.picture, { height }]}
        />
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    padding: 10,
    borderRadius: 10,
    backgroundColor: Colors.offWhite,
  },
  picture: { width: Dimensions.SCREEN_WIDTH - 80 },
});
