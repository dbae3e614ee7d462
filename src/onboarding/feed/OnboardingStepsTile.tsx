/*
 * Renders a tile with the onboarding steps as numbered rows, followed by a row that leads to the
 * reward. The steps come from the data of the onboarding_steps feature; without a usable list an
 * empty tile takes their place. The first open step is the current one, and the other step rows
 * are dimmed. The redeem row doesn't look at that list: it asks Lib about points, finished steps
 * and an earlier redemption. It is also the one row that reacts to a press.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { PointsBubble } from '../../rewards/PointsBubble';
import { Dimensions } from '../../ui/Dimensions';
import { SVG } from '../../ui/icons/SVG';
import { Text } from '../../ui/Text';
import { HomeFeedEmptyTile } from '../../ui/tiles/HomeFeedEmptyTile';
import { PlainTile } from '../../ui/tiles/PlainTile';
import { FirstRewardPicture, firstRewardDate } from './FirstReward';
import { useOnboardingFeature } from './useOnboardingFeature';

/**
 * The fields are optional because the items of the list are used unchecked. A status of 'open' can
 * make the row current and 'completed' strikes its title through; other values have no effect of
 * their own.
 */
interface Step {
  title?: string;
  points?: number;
  status?: string;
}

/** Lists the steps that lead a new member to the first reward. */
export function OnboardingStepsTile() {
  const data = useOnboardingFeature('onboarding_steps')?.data;
  const steps: Step[] = Array.isArray(data) ? data : [];
  if (!steps.length) return <HomeFeedEmptyTile />;

  // The last step of the older lists is the reward itself.
  const rows = Lib.Feed.below('8.4') ? steps.slice(0, -1) : steps;
  // Statuses of completed, open, open give index 1, so the row numbered 2 is current. When no step
  // is open the index is -1, which matches no row, and the step rows all stay dimmed.
  const current = steps.findIndex(({ status }) => status === 'open');
  return (
    <PlainTile
      icon="gift"
      title={`Follow These ${steps.length} Steps\nTo Earn Your First\u00a0Reward`}
      subtitle={
        <Text style={[styles.date, { color: Theme.gold() }]}>As early as {firstRewardDate()}!</Text>
      }
      testID="OnboardingStepsTileView"
    >
      {rows.map((step, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: steps have no id and never change their order
        <StepRow key={index} number={index + 1} step={step} isCurrent={index === current} />
      ))}
      <RedeemRow />
    </PlainTile>
  );
}

interface StepProps {
  number: number;
  step: Step;
  isCurrent: boolean;
}

const StepRow = ({ number, step: { title, points, status }, isCurrent }: StepProps) => (
  <View
    aria-current={isCurrent ? 'step' : undefined}
    style={[styles.row, !isCurrent && styles.dim]}
  >
    <View style={[styles.number, { backgroundColor: signColor() }]}>
      <Text style={[styles.digit, Theme.isDefault() && styles.navy]}>{number}</Text>
    </View>
    <Text
      numberOfLines={2}
      style={[styles.title, { color: Theme.text() }, status === 'completed' && styles.done]}
    >
      {title}
    </Text>
    <PointsBubble points={toPoints(points)} />
  </View>
);

/**
 * Dimming and disabling follow different conditions: after a redemption the row can't be pressed,
 * yet it keeps full opacity while the member still meets both parts of isReady.
 */
function RedeemRow() {
  const { CheckPoints, Feed, Member, Router } = Lib;
  const isReady = Member.hasMetPointsThreshold() && Member.allOnboardingStepsComplete();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={!isReady || CheckPoints.has_redeemed()}
      onPress={() => Router.goto('onboarding_completion')}
      style={[styles.row, !isReady && styles.dim]}
    >
      <SVG
        name={Feed.onboardingCompletionIcon()}
        size={Feed.from('8.4') ? 48 : 42}
        fills={signColor()}
      />
      <Text style={[styles.title, styles.redeem, { color: Theme.text() }]}>
        {Feed.from('8.4') ? 'Redeem Your Reward!' : 'Complete all steps and earn 45,000 to redeem!'}
      </Text>
      <FirstRewardPicture width={84} />
    </TouchableOpacity>
  );
}

/**
 * A function rather than a constant, so that the theme is read during rendering and not once when
 * the module loads. The digit in the circle depends on the same check, navy on off-white for the
 * default theme, so change both together.
 */
const signColor = () => (Theme.isDefault() ? Colors.offWhite : Theme.contrastColor());

const styles = StyleSheet.create({
  date: { fontSize: 16, fontWeight: 'bold' },
  row: {
    width: Dimensions.SCREEN_WIDTH - 50,
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
  },
  dim: { opacity: 0.85 },
  number: {
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 3,
    borderRadius: 21,
  },
  digit: { color: Colors.offWhite, fontSize: 22, fontWeight: 'bold' },
  navy: { color: Colors.navyBlue },
  title: { flex: 1, fontSize: 17, lineHeight: 22 },
  done: { textDecorationLine: 'line-through' },
  redeem: { fontWeight: 'bold' },
});
