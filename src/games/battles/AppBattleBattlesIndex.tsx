import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { Countdown } from '../../ui/Countdown';
import { DidNotLoad } from '../../ui/DidNotLoad';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { Loader } from '../../ui/Loader';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import { openBattle } from './openBattle';
import { useBattles } from './useBattles';

/** The battles of this hour as a grid of their games. */
export function AppBattleBattlesIndex() {
  const { data: battles, hasFailed, end, refresh, isRefreshing } = useBattles();
  if (!Lib.Battle.enabled()) return <View />;
  if (!battles) {
    if (!hasFailed || isRefreshing) return <Loader />;
    return <DidNotLoad what="The battles" onRetry={refresh} textColor={Colors.gray6} />;
  }
  return (
    <Page solid backgroundColor="white" onRefresh={refresh} isRefreshing={isRefreshing}>
      <Countdown
        key={end.getTime()}
        end_at={end}
        prepend="These Battles end in "
        style={styles.countdown}
      />
      <View style={styles.grid}>
        {battles.map((battle) => (
          <Pressable
            key={battle.id}
            role="button"
            aria-label={battle.title}
            onPress={() => openBattle(battle)}
          >
            <Image source={{ uri: battle.icon }} style={styles.game} imageStyle={styles.rounded}>
              <View style={[styles.pill, { backgroundColor: Colors.getGold() }]}>
                <Text style={styles.points}>+{battle.reward_points}</Text>
              </View>
            </Image>
          </Pressable>
        ))}
      </View>
    </Page>
  );
}

const gap = 15;
const size = (Dimensions.SCREEN_WIDTH - 3 * gap) / 2;

const styles = StyleSheet.create({
  countdown: { marginBottom: gap, color: Colors.green3, fontSize: 18, fontWeight: 'bold' },
  grid: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap,
    paddingHorizontal: gap,
  },
  game: { width: size, height: size, justifyContent: 'flex-end', padding: 10 },
  rounded: { borderRadius: 15 },
  pill: { alignItems: 'center', padding: 6, borderRadius: 20 },
  points: { color: 'white', fontSize: 16, fontWeight: 'bold' },
});
