import { StyleSheet, View } from 'react-native';
import { GiftCards } from '../rewards/catalogue/GiftCards';

/** Lists all gift cards with a search field. */
export const RewardShopTile = () => (
  <View testID="RewardShopTileView" style={styles.tile}>
    <GiftCards />
  </View>
);

const styles = StyleSheet.create({ tile: { marginVertical: 25 } });
