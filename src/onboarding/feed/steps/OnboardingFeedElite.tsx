import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../../account/Colors';
import { Lib } from '../../../lib/Lib';
import { useServerData } from '../../../lib/server/useServerData';
import type { PrizeRecord } from '../../../rewards/records';
import { Loader } from '../../../ui/Loader';
import { Text } from '../../../ui/Text';
import { usePassed } from '../../setup/usePassed';
import { chooseFirstCard } from './chooseFirstCard';
import { EliteRewards } from './EliteRewards';
import { collectionOf, type EliteList, eliteLists } from './eliteLists';
import { hasGear } from './FeedStep';
import { StepFeed } from './StepFeed';

declare module '../../../lib/server/useServerData' {
  interface ServerData {
    'first gear': PrizeRecord[];
  }
}

/** The steps are shown without their pictures when these take longer. */
const loadingTime = 5000;

/** Leads a new member to several rewards in the first week. */
function OnboardingFeedElite({ variant }: { variant: keyof typeof eliteLists }) {
  const { titles, gearFrom, steps }: EliteList = eliteLists[variant];
  const needsGear = gearFrom !== undefined && hasGear();
  const { data, hasFailed } = useServerData(
    ['first gear', gearFrom],
    () => Lib.Prize.scoped({ scope: 'gear', min_points: gearFrom }),
    { enabled: needsGear },
  );
  const isLate = usePassed(loadingTime);
  useEffect(() => {
    Lib.Event.track('onboarding_feed');
    Lib.Event.track(`onboarding_feed_elite${variant}`);
    chooseFirstCard();
  }, [variant]);

  if (needsGear && !data && !hasFailed && !isLate) return <Loader />;
  return (
    <StepFeed steps={steps(data?.[0])} showsOneStep={!titles}>
      {titles && (
        <View style={styles.titles}>
          {titles().map((title) => (
            <Text key={title} role="heading" style={styles.title}>
              {title}
            </Text>
          ))}
          <EliteRewards />
        </View>
      )}
    </StepFeed>
  );
}

export const OnboardingFeedElite1 = () => <OnboardingFeedElite variant={1} />;
export const OnboardingFeedElite2 = () => <OnboardingFeedElite variant={2} />;
export const OnboardingFeedElite3 = () => <OnboardingFeedElite variant={3} />;
export const OnboardingFeedElite5 = () => <OnboardingFeedElite variant={5} />;

export function OnboardingFeedElite4() {
  useEffect(() => {
    const collection = collectionOf(Lib.Member.adset());
    if (collection !== 'onboarding') Lib.Event.track(`prize_collection_${collection}`);
  }, []);
  return <OnboardingFeedElite variant={4} />;
}

const styles = StyleSheet.create({
  titles: {
    paddingTop: 30,
    backgroundColor: Colors.offWhite,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.lightGray,
  },
  title: {
    color: Colors.green3,
    fontSize: 30,
    lineHeight: 36,
    fontWeight: 'bold',
    textAlign: 'center',
  },
});
