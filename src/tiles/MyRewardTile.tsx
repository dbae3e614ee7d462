import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { formatNumber, toPoints } from '../lib/records/points';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { decodeHtml } from '../ui/decodeHtml';
import { Image } from '../ui/Image';
import { Loader } from '../ui/Loader';
import { ProgressBar } from '../ui/ProgressBar';
import { Text } from '../ui/Text';

/** Shows the progress towards the chosen reward, and lets the member redeem it. */
export function MyRewardTile() {
  const points = toPoints(Lib.Member.current.points);
  const gold = { backgroundColor: Colors.getGold() };
  if (!Lib.CheckPoints.prize_chosen()) {
    return (
      <View testID="MyRewardTileView" style={[styles.prompt, gold, Theme.shadow()]}>
        <Text style={styles.title}>Select a reward below</Text>
      </View>
    );
  }

  const { Prize } = Lib;
  const prize = Prize.chosen();
  if (!prize.id) return <Loader style={styles.loader} />;
  const progress = Prize.progress();
  return (
    <View testID="MyRewardTileView" style={[styles.card, Theme.shadow()]}>
      <View style={[styles.band, gold]}>
        <Text role="heading" style={styles.title}>
          Your Next Reward
        </Text>
      </View>
      <View style={styles.frame}>
        <Image source={{ uri: Prize.image() }} resizeMode="contain" style={styles.picture} />
      </View>
      <Text numberOfLines={2} style={styles.name}>
        {decodeHtml(prize.name ?? '')}
      </Text>
      <ProgressBar
        percent={progress}
        backgroundColor={Colors.gpGray}
        fillColor={Colors.getGold()}
        style={styles.bar}
      />
      <View style={styles.numbers}>
        <Text style={[styles.points, { color: Theme.gold(true) }]}>{formatNumber(points)}</Text>
        <Text style={styles.price}>{formatNumber(Prize.discounted_points(prize))}</Text>
      </View>
      {progress >= 100 && (
        <AwesomeButton
          text="Redeem My Reward"
          style={{ width }}
          onPress={() => Lib.Prize.redeem()}
        />
      )}
    </View>
  );
}

const width = Dimensions.SCREEN_WIDTH - 80;

const styles = StyleSheet.create({
  loader: { height: 250 },
  prompt: {
    width: Dimensions.SCREEN_WIDTH - 30,
    alignItems: 'center',
    marginTop: 25,
    padding: 25,
    borderRadius: 10,
  },
  card: {
    width: Dimensions.SCREEN_WIDTH - 30,
    alignItems: 'center',
    marginTop: 25,
    paddingBottom: 15,
    borderRadius: 10,
    backgroundColor: Colors.offWhite,
  },
  band: {
    alignSelf: 'stretch',
    height: 95,
    alignItems: 'center',
    paddingTop: 16,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
  },
  title: {
    color: Colors.brown,
    fontSize: 24,
    lineHeight: 30,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  frame: {
    marginTop: -40,
    padding: 8,
    borderRadius: 10,
    backgroundColor: Colors.offWhite,
  },
  picture: { width: 100, height: 100 },
  name: {
    marginVertical: 10,
    paddingHorizontal: 20,
    fontSize: 22,
    lineHeight: 28,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  bar: { width, height: 25 },
  numbers: { width, flexDirection: 'row', justifyContent: 'space-between', marginTop: 6 },
  points: { fontSize: 16, fontWeight: 'bold' },
  price: { color: Colors.gray6, fontSize: 16 },
});
