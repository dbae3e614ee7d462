/*
 * Shows either the progress towards the chosen reward or a collection to choose from.
 * HomeFeedMyReward decides between the two by prize_chosen, and ChosenReward shows a loader until
 * the prize has its data. The reward, its price and its progress are all read from Lib.Prize
 * during rendering, and the buttons hand over to it as well.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/records/points';
import { offersGear } from '../../rewards/offersGear';
import { Button } from '../../ui/Button';
import { decodeHtml } from '../../ui/decodeHtml';
import { Image } from '../../ui/Image';
import { Loader } from '../../ui/Loader';
import { ProgressBar } from '../../ui/ProgressBar';
import { Text } from '../../ui/Text';
import { HomeFeedEmptyTile } from '../../ui/tiles/HomeFeedEmptyTile';
import { HomeFeedTileStyles } from '../../ui/tiles/HomeFeedTile';
import { contentWidth, LegacyTile } from './LegacyTile';
import { PrizeCollectionView } from './PrizeCollectionView';

/** The reward that the member has chosen, or some rewards to choose from. */
export function HomeFeedMyReward() {
  // Here a prerelease on iOS turns the tile on, even before phase 2, whereas it hides several of
  // the other tiles.
  const isShown = Lib.CheckPoints.phase2Enabled() || Lib.Feature.iosPrerelease();
  if (!isShown) return <HomeFeedEmptyTile />;
  // A choice counts as made before its record has loaded, which is why ChosenReward has to cope
  // with a prize without data.
  return Lib.CheckPoints.prize_chosen() ? <ChosenReward /> : <Choice />;
}

function ChosenReward() {
  const { Prize } = Lib;
  const prize = Prize.chosen();
  // A prize without an id has not loaded yet. Returning here keeps the points, days and percentage
  // below from being shown for an empty record.
  if (!prize.id) {
    return (
      <LegacyTile tag="MY REWARD" testID="MyRewardTile">
        <Loader style={styles.loader} />
      </LegacyTile>
    );
  }
  // Used three times: as the text, as the bar and to choose the buttons. At 99 there is only a
  // button to change the reward. From 100 on, redeeming takes its place and the change shrinks to
  // a line of text.
  const progress = Prize.progress();
  // Both ways to change the reward share this function, so they report the same source.
  const change = () => Prize.openGiftCards('home_feed_my_reward');
  return (
    <LegacyTile tag="MY REWARD" testID="MyRewardTile">
      <View style={styles.centered}>
        <Image
          source={{ uri: Prize.image() }}
          resizeMode="contain"
          style={styles.picture}
          testID="MyReward Image"
        />
        <Text role="heading" numberOfLines={2} style={[HomeFeedTileStyles.h1, styles.name]}>
          {decodeHtml(prize.name ?? '')}
        </Text>
        <Text style={styles.numbers}>
          <Text style={[styles.number, { color: Theme.gold(true) }]}>
            {formatNumber(Prize.discounted_points(prize))} points
          </Text>
          {' / '}
          <Text style={[styles.number, { color: Colors.darkened(Colors.green) }]}>
            {formatNumber(Prize.days_to_earn())} days
          </Text>
          {` / ${progress}%`}
        </Text>
        <ProgressBar percent={progress} style={styles.bar} testID="MyReward ProgressBar" />
      </View>
      {progress >= 100 ? (
        <>
          <Button
            text="Redeem my Reward"
            bubble="NOW"
            buttonType="green"
            onPress={() => Prize.redeem()}
          />
          <Text style={styles.change} onPress={change}>
            Change my Reward
          </Text>
        </>
      ) : (
        <Button text="Change My Reward" onPress={change} />
      )}
    </LegacyTile>
  );
}

/**
 * Where gear can't be offered, the collection is limited to gift cards. It shows at most nine
 * rewards, fitted to the content width of the tile.
 */
const Choice = () => (
  <LegacyTile
    tag="GEAR UP!"
    title="Choose your Reward"
    text="Earn guaranteed free rewards for playing fun games daily! Not a sweepstakes."
  >
    <View style={styles.choice}>
      <PrizeCollectionView scope={offersGear() ? '' : 'giftcards'} limit={9} width={contentWidth} />
    </View>
  </LegacyTile>
);

/**
 * The loader has a fixed height, so the tile doesn't start out flat and then jump when the reward
 * arrives.
 */
const styles = StyleSheet.create({
  loader: { height: 286 },
  centered: { alignItems: 'center' },
  picture: { width: 120, height: 120 },
  name: { marginTop: 10, textAlign: 'center' },
  numbers: { marginTop: 6, fontSize: 16, lineHeight: 22 },
  number: { fontSize: 16 },
  bar: { width: contentWidth, height: 20, marginTop: 10 },
  change: { marginTop: 5, padding: 10, color: Colors.gray6, textAlign: 'center' },
  choice: { marginTop: 20 },
});
