import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/records/points';
import { decodeHtml } from '../../ui/decodeHtml';
import { Image } from '../../ui/Image';
import { Loader } from '../../ui/Loader';
import { Text } from '../../ui/Text';
import { PointsLine } from './PointsLine';

/** The chosen prize at the top of the rewards screen. */
export function PrizeCurrentHeader() {
  const { Prize } = Lib;
  const prize = Prize.chosen();
  const color = { color: Theme.text() };
  if (!prize.id && Prize.isChosen()) return <Loader style={styles.loader} />;
  if (!prize.name) {
    return (
      <View style={styles.header}>
        <Text style={[styles.title, color]}>No Reward Selected Yet</Text>
      </View>
    );
  }
  return (
    <View style={styles.header}>
      <View style={styles.frame}>
        <Image source={{ uri: Prize.image(prize) }} resizeMode="contain" style={styles.picture} />
      </View>
      <View style={styles.texts}>
        <Text style={[styles.title, color]}>Your Current Reward</Text>
        <Text numberOfLines={2} style={[styles.name, color]}>
          {decodeHtml(prize.name)}
        </Text>
        <PointsLine text={formatNumber(Prize.discounted_points(prize))} textStyle={color} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  loader: { height: 74 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 15,
    marginHorizontal: 20,
  },
  frame: { width: 110, height: 74 },
  picture: { width: '100%', height: '100%' },
  texts: { flexShrink: 1, rowGap: 2 },
  title: { fontSize: 16, fontWeight: 'bold' },
  name: { fontSize: 15, lineHeight: 20 },
});
