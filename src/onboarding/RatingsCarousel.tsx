import { StyleSheet, View } from 'react-native';
import { Lib } from '../lib/Lib';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { RatingCards } from './RatingCards';

const ratings = ['1', '2', '3', '4', '8', '5', '6', '7'];

/** Shows reviews to new members of a sports edition on their first day. */
export function RatingsCarousel() {
  const { Feature, Member } = Lib;
  const isShown =
    Member.age() < 1 && Feature.isAvailable('reviewCarousel') && !Feature.iosPrerelease();
  if (!isShown) return <HomeFeedEmptyTile />;
  return (
    <View style={styles.strip} testID="RatingsCarousel">
      <RatingCards ratings={ratings} height={180} />
    </View>
  );
}

const styles = StyleSheet.create({ strip: { paddingVertical: 20, backgroundColor: '#ddd' } });
