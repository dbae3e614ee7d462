import { StyleSheet, View } from 'react-native';
import { GiftCards } from '../rewards/catalogue/GiftCards';

/** All gift cards with a search. */
export const RewardShopTile = () => (
  <View testID="RewardShopTileView" style={styles.tile}>
    <GiftCards />
  </View>
);

const styles = StyleSheet.create({ tile: { marginVertical: 25 } });
