import { StyleSheet, View } from 'react-native';
import { Colors } from '../../../account/Colors';
import { Lib } from '../../../lib/Lib';
import { useViewed } from '../../../lib/tracking/useViewed';
import { PrizeProgress } from '../../../rewards/catalogue/PrizeProgress';
import { Dimensions } from '../../../ui/Dimensions';
import { Image } from '../../../ui/Image';
import { Text } from '../../../ui/Text';
import { type FeedStep, hasGear } from './FeedStep';
import { StepFeed } from './StepFeed';

const stepsFrom = (firstTitle: string, lastRoute: string): FeedStep[] => [
  {
    title: firstTitle,
    description: "It's all about getting FREE stuff fast!",
    route: `featured_prizes?${hasGear() ? 'prize_collection=onboarding' : 'scope=giftcards'}`,
    is_complete: 'prize_chosen',
  },
  {
    title: 'Play a Game',
    description: 'Have fun earning your first points!',
    route: 'orbexa_carosel',
    is_complete: 'has_used_apps',
  },
  {
    title: 'Play more Games',
    description: 'The more you play, the faster you get your reward!',
    route: 'myapps',
    is_complete: 'has_redeemed_or_can_redeem',
  },
  {
    // The button for this step is above the list, at the reward.
    title: 'Redeem your Reward',
    description: 'Exchange those hard earned points for your reward!',
    is_complete: 'has_redeemed',
  },
  {
    title: 'Play On',
    description: 'Check out the rest of the app!',
    route: lastRoute,
    is_complete: 'false',
  },
];

/** The steps that lead from picking a first reward to redeeming it. */
export const OnboardingFeed = () => (
  <Feed event="onboarding_feed" steps={stepsFrom('Pick a Reward', 'play_on')} />
);

export const OnboardingFeedHof = () => (
  <Feed event="onboarding_feed_elite" steps={stepsFrom('Pick a Reward HOF', '')} />
);

function Feed({ event, steps }: { event: string; steps: readonly FeedStep[] }) {
  useViewed(event);
  return (
    <StepFeed steps={steps}>
      <Header />
    </StepFeed>
  );
}

/** Shows the reward that the member has picked, or a picture before that. */
function Header() {
  if (!Lib.CheckPoints.prize_chosen()) {
    const picture = Lib.Build.get('ONBOARDING_PICTURES')?.header;
    return <Image source={{ uri: picture }} resizeMode="cover" style={styles.picture} />;
  }
  return (
    <View style={styles.reward}>
      <Text role="heading" style={styles.title}>
        Your Reward
      </Text>
      <Text style={styles.text}>
        Swap out your target reward any time,{'\n'}we have tons of great stuff!
      </Text>
      <PrizeProgress rimColor={Colors.blue} />
    </View>
  );
}

const { SCREEN_WIDTH } = Dimensions;

const styles = StyleSheet.create({
  picture: { width: SCREEN_WIDTH, height: 0.72 * SCREEN_WIDTH },
  reward: { paddingVertical: 20, backgroundColor: Colors.readableBackground(Colors.blue) },
  title: { color: 'white', fontSize: 24, fontWeight: 'bold', textAlign: 'center' },
  text: { marginTop: 5, color: 'white', lineHeight: 20, textAlign: 'center' },
});
