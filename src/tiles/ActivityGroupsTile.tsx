import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { getActivityGroupChallenges, getActivityGroupData } from '../app/state/selectors';
import type { AppState } from '../app/state/store';
import { Lib } from '../lib/Lib';
import type { ChallengeGroup } from '../lib/records/offerRecords';
import { formatNumber, toPoints } from '../lib/records/points';
import { Trigger } from '../lib/Trigger';
import { TimeHelper } from '../lib/time/TimeHelper';
import { OnboardingGroupChallenges } from '../onboarding/feed/OnboardingGroupChallenges';
import { Countdown } from '../ui/Countdown';
import { Dimensions } from '../ui/Dimensions';
import { Text } from '../ui/Text';
import { CardTile } from '../ui/tiles/CardTile';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { bubbleColor, bubbleHeight, bubbleText, TileBubble } from '../ui/tiles/TileBubble';
import { useReservedHeight } from '../ui/tiles/TileSlot';
import { useGroupOfDay } from './useGroupOfDay';

declare module '../lib/Trigger' {
  interface Events {
    /** The time limit of the member's group of activities has passed. */
    'ActivityGroup.expired': undefined;
  }
}

/** Shows the group of activities that pays a bonus when all of them are done in time. */
export function ActivityGroupsTile() {
  const state = useStore<AppState>().getState();
  const group = getActivityGroupData(state);
  const challenges = getActivityGroupChallenges(state);
  const { data, hasFailed } = useGroupOfDay();
  useReservedHeight(!challenges.length && !data && !hasFailed, heightOfThree);
  if (!Lib.AdTracking.adId()) return <Lib.AdIdAd width={Dimensions.SCREEN_WIDTH - 30} />;
  if (!challenges.length || group.onboarding) return <HomeFeedEmptyTile />;

  const { title, line, reward, clock } = groupTexts(group);
  const isExpired = isOver(group);
  const color = colorOf(group);
  return (
    <CardTile
      icon={
        <TileBubble color={color}>
          {clock ? (
            <Text style={bubbleText(color)}>{clock}</Text>
          ) : (
            <Countdown
              key={group.expires_at}
              end_at={group.expires_at}
              style={bubbleText(color)}
              onComplete={() => Trigger.fire('ActivityGroup.expired')}
            />
          )}
        </TileBubble>
      }
      iconSize={bubbleHeight}
      title={title}
      subtitle={[
        line,
        reward && (
          <Text key="reward" style={[styles.reward, { color: Theme.gold(true) }]}>
            {reward}
          </Text>
        ),
      ]}
      testID="ActivityGroupsTileView"
    >
      <OnboardingGroupChallenges isExpired={isExpired} />
      {Lib.Member.isDeveloper() && <GroupDetails group={group} />}
    </CardTile>
  );
}

/** Height of the tile with three activities, which most groups have. */
const heightOfThree = 527;

interface GroupTexts {
  title: string;
  line: string;
  reward?: string;
  /** Undefined while the countdown is running. */
  clock?: string;
}

/** Returns the texts of the tile. A message from the server replaces the usual line. */
export function groupTexts(group: ChallengeGroup): GroupTexts {
  const texts = usualTexts(group);
  const { player_message } = group;
  return player_message ? { ...texts, line: player_message, reward: undefined } : texts;
}

function usualTexts(group: ChallengeGroup): GroupTexts {
  const points = formatNumber(toPoints(group.total_group_points));
  const reward = ` ${points} bonus points!`;
  if (isGranted(group)) {
    return {
      title: "Well done, you've earned it!",
      line: 'You completed each activity before time ran out and have earned yourself',
      reward,
      clock: `+${points}`,
    };
  }
  if (isOver(group)) {
    return {
      title: "Time's up!",
      line: "You didn't finish each activity before time ran out but that's ok, we'll have another opportunity for you to earn bonus points here shortly.",
      clock: '00:00',
    };
  }
  return {
    title: 'Get your next reward faster!',
    line: 'Complete each activity below before time runs out to earn',
    reward,
    clock: group.expires_at ? undefined : '00:00',
  };
}

const isGranted = ({ reward_status }: ChallengeGroup) => reward_status === 'granted';

const isOver = ({ expires_at }: ChallengeGroup) =>
  Boolean(expires_at) && TimeHelper.hasPassed(expires_at);

function colorOf(group: ChallengeGroup) {
  if (isGranted(group)) return Colors.getGold();
  return isOver(group) ? Colors.lightGray : bubbleColor(true);
}

function GroupDetails({ group }: { group: ChallengeGroup }) {
  const { group_name, created_at, updated_at } = group;
  return (
    <>
      <Text style={styles.details}>
        {`[DEV] group_name: ${group_name}\n[DEV] created_at: ${created_at}\n[DEV] updated_at: ${updated_at}`}
      </Text>
      <Text style={styles.link} onPress={() => Lib.Orbexa.Network.createNewChallengeGroup()}>
        [DEV]: Create New Group
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  reward: { fontWeight: 'bold' },
  details: { color: Colors.gray6, fontSize: 10 },
  link: { marginTop: 10, color: Colors.darkened(Colors.blue), fontSize: 12 },
});
