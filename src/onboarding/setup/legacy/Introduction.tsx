import { Pressable, StyleSheet, View } from 'react-native';
import { Assets } from '../../../account/Assets';
import { Colors } from '../../../account/Colors';
import { GiftCardFeedTile } from '../../../feeds/legacy/GiftCardFeedTile';
import { Lib } from '../../../lib/Lib';
import { formatNumber } from '../../../lib/records/points';
import { platformName } from '../../../platform/platformName';
import { GoalProgress } from '../../../rewards/drawings/GoalProgress';
import { NascarSchedule } from '../../../sports/racing/NascarSchedule';
import { NascarStandings } from '../../../sports/racing/NascarStandings';
import { UpcomingGame } from '../../../sports/UpcomingGame';
import { Dimensions } from '../../../ui/Dimensions';
import { Image } from '../../../ui/Image';
import { SVG } from '../../../ui/icons/SVG';
import { Page } from '../../../ui/Page';
import { ProgressCircle } from '../../../ui/ProgressCircle';
import { Text } from '../../../ui/Text';
import { RatingsCarousel } from '../../RatingsCarousel';

const isIOS = platformName === 'ios';

/** Introduces new members to their reward and the apps. Later it also shows their team's next game. */
export function Introduction() {
  const { AdTracking, Feature, Member, Orbexa, Program } = Lib;
  const surveys = (
    <View style={styles.surveys}>
      <Lib.TakeSurveyTile />
    </View>
  );
  if (Feature.iosPrerelease()) return <Page>{surveys}</Page>;

  const session = Member.session().number ?? 0;
  const offers = AdTracking.adId() ? <Orbexa.AdCarouselSimple /> : <Lib.AdIdAd />;
  const team = Program.team().slug;
  return (
    <Page style={styles.page}>
      <View style={styles.block}>
        {session < 5 ? (
          <>
            <FirstGoal />
            {offers}
          </>
        ) : (
          <>
            {offers}
            {team && <UpcomingGame slug={team} />}
            <GoalProgress />
          </>
        )}
      </View>
      <View style={styles.cards}>
        <GiftCardFeedTile />
      </View>
      <NascarSchedule limit={1} />
      <NascarStandings limit={6} />
      {session < 3 && <RatingsCarousel />}
      {surveys}
    </Page>
  );
}

/** Shows the chosen reward and an arrow to the apps. */
function FirstGoal() {
  const { Orbexa, Prize, Program, Router } = Lib;
  const hasInstalled = Orbexa.Network.hasInstalledFirstApp();
  const [first, second] = Program.colors().map((color) => Colors.darkened(color));
  const prize = Prize.chosen();
  const picture = Prize.image();
  return (
    <View style={styles.columns}>
      {hasInstalled ? (
        <Pressable
          role="button"
          onPress={() => (prize.id ? Router.goto('prize', { prize }) : Prize.openGiftCards())}
        >
          <ProgressCircle
            size={0.4 * Dimensions.SCREEN_WIDTH - (isIOS ? 0 : 20)}
            value={Prize.progress()}
            maxValue={100}
            barWidth={9}
            barColor={Program.colors().slice(1)}
            rimColor="white"
            image={picture}
            label="MY REWARD"
            subLabel={formatNumber(Prize.discounted_points(prize))}
            labelSize={13}
            labelColor={second}
          />
        </Pressable>
      ) : (
        <View style={styles.reward}>
          {picture ? (
            <Image source={{ uri: picture }} resizeMode="contain" style={styles.picture} />
          ) : (
            <SVG name="gift" size={80} fills={second} />
          )}
          <Text style={styles.caption}>MY REWARD</Text>
        </View>
      )}
      <View style={styles.call}>
        <Text style={[styles.headline, { color: second }]}>To Earn</Text>
        <Text style={[styles.headline, { color: second }]}>Gear Fast</Text>
        <Text style={[styles.hint, { color: first }]}>Try New Apps</Text>
        <Image
          source={{ uri: Assets.img('intros/feed/dashed-arrow.png') }}
          resizeMode="contain"
          style={styles.arrow}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'stretch', paddingTop: 0 },
  block: { backgroundColor: 'white' },
  cards: { backgroundColor: '#eee' },
  surveys: { padding: 20 },
  columns: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 20 },
  reward: { height: 200, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 120, height: 120 },
  caption: { marginTop: 8, fontSize: 12 },
  call: { paddingTop: 80, paddingLeft: 10 },
  headline: { fontSize: 24, fontWeight: 'bold' },
  hint: { fontSize: 20 },
  arrow: { position: 'absolute', top: isIOS ? 70 : 80, left: -50, width: 130, height: 130 },
});
