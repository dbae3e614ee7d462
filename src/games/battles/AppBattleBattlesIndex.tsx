import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/records/points';
import { Countdown } from '../../ui/Countdown';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { ListStatus } from '../../ui/List';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import { useBattles } from './battleData';
import { openBattle } from './openBattle';
import type { BattleRecord } from './records';

/** The current battles as a grid. */
export function AppBattleBattlesIndex() {
  const { end, ...list } = useBattles();
  if (!Lib.Battle.enabled()) return <View />;
  return (
    <Page solid backgroundColor="white" onRefresh={list.refresh} isRefreshing={list.isRefreshing}>
      {list.data && (
        <Countdown
          key={end.getTime()}
          end_at={end}
          prepend="These Battles end in "
          style={styles.countdown}
        />
      )}
      {list.data?.length ? (
        <View style={styles.grid}>
          {list.data.map((battle) => (
            <Game key={battle.id} battle={battle} />
          ))}
        </View>
      ) : (
        <ListStatus list={list} empty={<View />} textColor={Colors.gray6} />
      )}
    </Page>
  );
}

const Game = ({ battle }: { battle: BattleRecord }) => (
  <Pressable role="button" aria-label={battle.title} onPress={() => openBattle(battle)}>
    <Image source={{ uri: battle.icon }} style={styles.game} imageStyle={styles.rounded}>
      <View style={[styles.pill, { backgroundColor: Colors.getGold() }]}>
        <Text style={styles.points}>+{formatNumber(battle.reward_points)}</Text>
      </View>
    </Image>
  </Pressable>
);

const gap = 15;
const size = (Dimensions.SCREEN_WIDTH - 3 * gap) / 2;

const styles = StyleSheet.create({
  countdown: {
    marginBottom: gap,
    color: Colors.darkened(Colors.green3),
    fontSize: 18,
    fontWeight: 'bold',
  },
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
  points: { color: Colors.brown, fontSize: 16, fontWeight: 'bold' },
});
