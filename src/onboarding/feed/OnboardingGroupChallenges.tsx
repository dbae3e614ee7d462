import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { ChallengeGroup } from '../../lib/records/offerRecords';
import { formatNumber } from '../../lib/records/points';
import { Dimensions } from '../../ui/Dimensions';
import { Row } from '../../ui/Row';
import { Skeleton } from '../../ui/Skeleton';
import { Text } from '../../ui/Text';
import { OnboardingError } from './OnboardingError';
import { challengesOf, groupBonus, useChallengeGroup } from './useChallengeGroup';
import { useGoalQuestion } from './useGoalQuestion';

interface Props {
  count?: number;
  /** The name of a step's group. Without it, the group of the day is shown. */
  group_name?: string;
  /** True when the time for the group is over. */
  isExpired?: boolean;
}

/** Lists a group of goals in the member's apps. Reaching all of them pays a bonus. */
export function OnboardingGroupChallenges({
  count = 3,
  group_name = '',
  isExpired = false,
}: Props) {
  const { group, hasFailed } = useChallengeGroup({ count, group_name });
  const challenges = group ? challengesOf(group) : [];
  useGoalQuestion(group && challenges);
  const isOnboarding = Lib.Member.isOnboarding();

  if (group?.player_message) return <OnboardingError message={group.player_message} />;
  if (!group) return hasFailed ? <OnboardingError /> : <OnboardingGroupChallengesSkeleton />;
  if (!challenges.length) {
    if (isOnboarding) return <OnboardingError />;
    return <Text style={styles.text}>Check back later for more bonus point opportunities!</Text>;
  }
  return (
    <View style={styles.list} testID="OnboardingGroupChallenges">
      {challenges.map((challenge, index) => {
        const key = challenge.guid ?? String(index);
        return (
          <Row
            key={key}
            item={challenge}
            renderItem={(item) => Lib.Feed.activityGroupChallenge(item, key, isExpired)}
          />
        );
      })}
      {isOnboarding && <WhatAllPay group={group} />}
    </View>
  );
}

function WhatAllPay({ group }: { group: ChallengeGroup }) {
  const bonus = groupBonus(group);
  const points = formatNumber(bonus);
  const gold = [styles.bold, { color: Theme.gold(true) }];
  if (!Lib.Feed.from('8.4')) {
    return (
      <Text style={styles.text}>
        Complete each challenge to finish this step and earn an additional
        <Text style={gold}> {points} </Text>
        points!
      </Text>
    );
  }
  return (
    <Text style={styles.text}>
      Finish all {challengesOf(group).length} activities to{' '}
      <Text style={styles.bold}>{bonus ? 'unlock' : 'continue.'}</Text>
      {bonus > 0 && <Text style={gold}>{`\n${points} bonus points!`}</Text>}
    </Text>
  );
}

const OnboardingGroupChallengesSkeleton = () => (
  <Skeleton style={styles.list}>
    <View style={styles.row} />
    <View style={styles.row} />
    <View style={styles.row} />
    {Lib.Member.isOnboarding() && <View style={styles.line} />}
    {Lib.Member.isOnboarding() && <View style={[styles.line, styles.shortLine]} />}
  </Skeleton>
);

const width = Dimensions.SCREEN_WIDTH - 60;

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', alignItems: 'center' },
  text: {
    marginVertical: 15,
    paddingHorizontal: 15,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
  },
  bold: { fontSize: 16, fontWeight: 'bold' },
  row: { width, maxWidth: '100%', height: 64, marginBottom: 9, borderRadius: 8 },
  line: { width: width / 1.5, height: 16, marginTop: 6, borderRadius: 5 },
  shortLine: { width: width / 2, marginBottom: 15 },
});
