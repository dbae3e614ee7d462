import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { useBattles } from '../games/battles/battleData';
import { openBattle } from '../games/battles/openBattle';
import type { BattleRecord } from '../games/battles/records';
import { Lib } from '../lib/Lib';
import { PointsBubble } from '../rewards/PointsBubble';
import { AwesomeButton } from '../ui/AwesomeButton';
import { CountdownTicker } from '../ui/CountdownTicker';
import { Dimensions } from '../ui/Dimensions';
import { Image } from '../ui/Image';
import { ListStatus } from '../ui/List';
import { Row } from '../ui/Row';
import { Text } from '../ui/Text';
import { CardTile } from '../ui/tiles/CardTile';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';

/** Shows the battles of this hour. Battles take place in advertised apps, so members need an advertising ID. */
export function AppBattleTile() {
  if (!Lib.Feature.isAvailable('app_battle')) return <HomeFeedEmptyTile />;
  return (
    <CardTile
      icon="swords_outline"
      title="Duel Other Players"
      subtitle="Compete for the top score and win the jackpot!"
      testID="AppBattleTileView"
    >
      {Lib.AdTracking.adId() ? <Battles /> : <Lib.AdIdAd width={Dimensions.SCREEN_WIDTH - 60} />}
    </CardTile>
  );
}

function Battles() {
  const { end, ...list } = useBattles();
  const battles = list.data ?? [];
  return (
    <>
      {list.data ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.strip}
          contentContainerStyle={styles.battles}
        >
          {battles.map((battle) => (
            <Row
              key={battle.id}
              item={battle}
              renderItem={(item) => <BattleIcon battle={item} />}
            />
          ))}
        </ScrollView>
      ) : (
        <ListStatus
          list={list}
          skeleton={<View style={styles.strip} />}
          what="The list of battles"
          textColor={Colors.gray6}
        />
      )}
      <Text style={styles.now}>{battles[0] ? `Now Battling: ${battles[0].title}` : ' '}</Text>
      <CountdownTicker key={end.getTime()} hourly end_at={end} backgroundColor={boxColor()} />
      <AwesomeButton
        text="Battle Now!"
        points={4000}
        max
        containerStyle={styles.button}
        style={{ width: Dimensions.SCREEN_WIDTH - 80 }}
        onPress={() => Lib.Router.goto('app_battle', { source: 'app_battle_tile' })}
      />
    </>
  );
}

function BattleIcon({ battle }: { battle: BattleRecord }) {
  const { title, icon, reward_points } = battle;
  const open = () => {
    Lib.Event.track('app_battle_icon_pressed', { id: title });
    openBattle(battle);
  };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={title}
      activeOpacity={0.3}
      onPress={open}
      style={styles.battle}
    >
      <Image source={{ uri: icon }} style={styles.icon} imageStyle={styles.rounded} />
      <PointsBubble points={reward_points} style={styles.points} />
    </TouchableOpacity>
  );
}

function boxColor() {
  const { Program } = Lib;
  if (Program.is('gleam-play') || Program.is('track-perks')) return Theme.text('disclaimer');
  return Program.is('my-lustre-perks') ? Colors.lpPinkDark : Colors.getGold();
}

const styles = StyleSheet.create({
  // Keeps the space of the battles while they load.
  strip: { alignSelf: 'stretch', flexGrow: 0, height: 125 },
  battles: { flexGrow: 1, justifyContent: 'center', gap: 15 },
  battle: { alignItems: 'center' },
  icon: { width: 80, height: 80 },
  rounded: { borderRadius: 10 },
  points: { width: 80, marginTop: 8, paddingVertical: 5 },
  now: {
    marginVertical: 12,
    fontSize: 20,
    lineHeight: 26,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  button: { marginTop: 15 },
});
