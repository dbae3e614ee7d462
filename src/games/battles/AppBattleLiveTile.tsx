import { StyleSheet, View } from 'react-native';
import { Dimensions } from '../../ui/Dimensions';
import { ListStatus } from '../../ui/List';
import { Skeleton } from '../../ui/Skeleton';
import { PlainTile } from '../../ui/tiles/PlainTile';
import { useReservedHeight } from '../../ui/tiles/TileSlot';
import { AppBattleBattleTile } from './AppBattleBattleTile';
import { useBattles } from './battleData';

/** The current battles, which can be joined. */
export function AppBattleLiveTile() {
  const battles = useBattles();
  useReservedHeight(!battles.data);
  return (
    <PlainTile
      title="Battles Happening Now"
      subtitle="Compete for first place and win the jackpot!"
      testID="AppBattleLiveTile"
    >
      {battles.data?.length ? (
        battles.data.map((battle) => <AppBattleBattleTile key={battle.id} battle={battle} />)
      ) : (
        <ListStatus list={battles} skeleton={<AppBattleLiveTileSkeleton />} empty={<View />} />
      )}
    </PlainTile>
  );
}

const AppBattleLiveTileSkeleton = () => (
  <Skeleton>
    {[0, 1].map((index) => (
      <View key={index} style={styles.battle}>
        <View style={styles.jackpot} />
        <View style={styles.card} />
      </View>
    ))}
  </Skeleton>
);

const styles = StyleSheet.create({
  battle: { alignItems: 'center', marginTop: 15 },
  jackpot: { width: 120, height: 24, marginBottom: 8, borderRadius: 12 },
  card: { width: Dimensions.SCREEN_WIDTH - 30, height: 270, borderRadius: 15 },
});
