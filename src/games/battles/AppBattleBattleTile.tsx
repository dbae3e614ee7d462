import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { formatNumber } from '../../lib/records/points';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { AppBattleJoinButton } from './AppBattleJoinButton';
import { AppBattleLiveBubble } from './AppBattleLiveBubble';
import { openBattle } from './openBattle';
import type { BattleRecord } from './records';

/** The card of a running battle with its jackpot and a button. */
export const AppBattleBattleTile = ({ battle }: { battle: BattleRecord }) => (
  <View style={[styles.card, Theme.shadow()]} testID="AppBattleBattleTile">
    <Image
      source={{ uri: battle.series.picture }}
      style={styles.background}
      imageStyle={styles.picture}
    />
    <View style={styles.live}>
      <AppBattleLiveBubble />
    </View>
    <View style={styles.game}>
      <Image source={{ uri: battle.icon }} style={styles.icon} imageStyle={styles.round} />
      <Text numberOfLines={2} style={styles.title}>
        {battle.title}
      </Text>
    </View>
    <View style={[styles.jackpot, { backgroundColor: Colors.getGold() }]}>
      <Text style={styles.points}>+{formatNumber(battle.reward_points)} Jackpot!</Text>
    </View>
    <AppBattleJoinButton
      onPress={() => openBattle(battle)}
      containerStyle={styles.button}
      testID="AppBattleBattleTile Button"
    />
  </View>
);

const width = Dimensions.SCREEN_WIDTH - 30;

const styles = StyleSheet.create({
  card: {
    width,
    alignItems: 'center',
    marginTop: 15,
    marginBottom: 25,
    paddingTop: 30,
    borderRadius: 15,
  },
  background: {
    ...StyleSheet.absoluteFill,
    // The button overlaps the lower edge.
    bottom: 10,
    backgroundColor: Colors.shadow,
    borderRadius: 15,
    overflow: 'hidden',
  },
  picture: { opacity: 0.35 },
  live: { position: 'absolute', top: -14 },
  game: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 15,
    paddingHorizontal: 20,
  },
  icon: { width: 80, height: 80 },
  round: { borderRadius: 40 },
  title: { flex: 1, color: 'white', fontSize: 24, lineHeight: 29, fontWeight: 'bold' },
  jackpot: { marginTop: 15, paddingVertical: 8, paddingHorizontal: 20, borderRadius: 20 },
  button: { marginTop: 18, marginBottom: 0 },
  points: { color: Colors.brown, fontSize: 18, fontWeight: 'bold' },
});
