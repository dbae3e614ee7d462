import { StyleSheet, View } from 'react-native';
import { useNearEnd } from '../feeds/HomeFeed';
import { GiftCards } from '../rewards/catalogue/GiftCards';
import { useGiftCards } from '../rewards/catalogue/useGiftCards';

/** All gift cards with a search. More come as the member scrolls. */
export function RewardShopTile() {
  const { loadMore } = useGiftCards();
  useNearEnd(loadMore);
  return (
    <View testID="RewardShopTileView" style={styles.tile}>
      <GiftCards />
    </View>
  );
}

const styles = StyleSheet.create({ tile: { marginVertical: 25 } });
