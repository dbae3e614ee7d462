import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { Theme } from '../../account/Theme';
import { getActivityGroupChallenges, getActivityGroupData } from '../../app/state/selectors';
import { Lib } from '../../lib/Lib';
import { limit } from '../../lib/limit';
import { isRecord } from '../../lib/records/isRecord';
import type { Challenge, ChallengeGroup } from '../../lib/records/offerRecords';
import { formatNumber, toPoints } from '../../lib/records/points';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { Trigger } from '../../lib/Trigger';
import { Text } from '../../ui/Text';
import { CardTile } from '../../ui/tiles/CardTile';
import { HomeFeedEmptyTile } from '../../ui/tiles/HomeFeedEmptyTile';
import { bubbleColor, bubbleHeight, bubbleText, TileBubble } from '../../ui/tiles/TileBubble';
import { OnboardingAppUsageButton } from './OnboardingAppUsageButton';
import { OnboardingGroupChallenges } from './OnboardingGroupChallenges';
import { OnboardingSubtitle } from './OnboardingSubtitle';
import { UsageCarousel } from './UsageCarousel';
import { useOnboardingFeature } from './useOnboardingFeature';

/** The step that a new member has to do next. */
interface Step {
  type?: string;
  title?: string;
  sub_title?: string;
  points?: number;
  activity_context?: {
    /** Names the offers from which the member can choose. */
    selection_key?: string;
    /** Names the group of goals that the member has to reach. */
    group_name?: string;
  } | null;
  /** The points for the first, the second and the third app. */
  install_point_schedule?: Record<string, number> | null;
}

/** The events after which the member may be at another step. */
const advances = [
  'App.resume',
  'AppUsage.added',
  'Orbexa.install_created',
  'Orbexa.Install.usage.updated',
  'Pusher.new_installed_app',
  'Pusher.installed_app_confirmed',
  'Pusher.onboarding_step_completed',
] as const;

/** Waits a second, because the server needs a moment to count what has happened. */
const loadMember = limit(5000, 'first and latest', () => {
  setTimeout(() => Lib.Member.load(), 1000);
});

/** Shows a new member the next step, with everything that is needed for it. */
export function OnboardingChallengeTile() {
  const feature = useOnboardingFeature('onboarding_challenge');
  useTrigger(advances, () => loadMember());
  const number = Lib.Member.currentOnboardingStep();
  if (!feature || number < 0) return <HomeFeedEmptyTile />;

  const step: Step = isRecord(feature.data) ? feature.data : {};
  return (
    <CardTile
      icon={
        <TileBubble color={bubbleColor()}>
          <Text style={bubbleText(bubbleColor())}>Step {number}</Text>
        </TileBubble>
      }
      iconSize={bubbleHeight}
      title={<StepTitle step={step} />}
      style={styles.card}
      testID="OnboardingChallengeTileView"
    >
      {step.type === 'orbexa_offers' && <FirstAppGuide />}
      <OnboardingSubtitle text={step.sub_title ?? ''} />
      <CurrentChallenge step={step} />
    </CardTile>
  );
}

function StepTitle({ step }: { step: Step }) {
  const group = useSelector(getActivityGroupData);
  const challenges = useSelector(getActivityGroupChallenges);
  if (step.type !== 'orbexa_challenge_list' || Lib.Feed.below('8.4')) return step.title;
  const minutes = minutesOf(group, challenges, step.activity_context?.group_name);
  const gold = [styles.title, { color: Theme.gold(true) }];
  return (
    <Text style={styles.title}>
      Earn<Text style={gold}> {formatNumber(toPoints(step.points))} points</Text>
      {'\nin about'}
      <Text style={gold}> {formatNumber(minutes)} minutes</Text>
    </Text>
  );
}

/** Returns how many minutes most members need for the open goals of a group. */
export function minutesOf(
  { ttc_minutes }: ChallengeGroup,
  challenges: readonly Pick<Challenge, 'completed_at'>[],
  name?: string,
): number {
  if (typeof ttc_minutes === 'number') return ttc_minutes;
  const each = name === 'cg2' ? 15 : 10;
  const open = challenges.filter(({ completed_at }) => !completed_at);
  return each * (challenges.length ? open.length : 3);
}

/** The offers, goals or button with which the member does the step. */
function CurrentChallenge({ step }: { step: Step }) {
  const { type, activity_context, install_point_schedule } = step;
  const points = toPoints(step.points);
  switch (type) {
    case 'orbexa_offers':
      return Lib.Feed.onboardingCarousel(
        activity_context?.selection_key,
        install_point_schedule ?? {},
      );
    case 'enable_app_tracking':
      return <OnboardingAppUsageButton points={points} />;
    case 'orbexa_challenge_list':
      return <OnboardingGroupChallenges group_name={activity_context?.group_name} />;
    case 'app_usage':
      return <UsageCarousel points={points} />;
    default:
      return null;
  }
}

/** Points to the first app, once the member's apps have been loaded and there are none. */
function FirstAppGuide() {
  const show = Boolean(Trigger.fired['OrbexaNetwork.getInstalledApps.complete']);
  return Lib.Feed.arrowGuide({ position: styles.arrow, size: 84, show });
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 0 },
  title: { fontSize: 26, fontWeight: 'bold' },
  arrow: {
    position: 'absolute',
    top: -45,
    right: 5,
    zIndex: 100,
    // The arrow starts above the card.
    transform: [{ scaleY: -1 }],
  },
});
