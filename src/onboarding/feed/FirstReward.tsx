import { StyleSheet } from 'react-native';
import { Assets } from '../../account/Assets';
import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { Image } from '../../ui/Image';
import { canMeetUsageGoalToday } from './UsageCarousel';

/** The $5 card that a new member has chosen, or any. */
export function FirstRewardPicture({ width }: { width: number }) {
  const isChosen = Lib.Prize.is_five_dollar_gift_card();
  return (
    <Image
      source={{ uri: isChosen ? Lib.Prize.image() : Assets.img('amazon-gift-card.png') }}
      resizeMode="contain"
      // The picture is square, the card in it is not.
      style={[{ width, height: width, marginVertical: -0.12 * width }, isChosen && styles.tilted]}
    />
  );
}

/** The earliest day on which the member can earn the first reward: "03/22/2026". */
export function firstRewardDate(): string {
  const joined = new Date(Lib.Member.current.created_at ?? Date.now());
  const first = TimeHelper.add(joined, 24, 'hours').getTime();
  const next = canFinishToday() ? TimeHelper.now() : TimeHelper.tomorrow();
  return TimeHelper.date(new Date(Math.max(first, next.getTime())));
}

/** The last step asks for a second day of use, which the apps of today can't have before tomorrow. */
function canFinishToday(): boolean {
  const { Member } = Lib;
  const step = Member.feature('onboarding_challenge', 'data');
  const needsUse = isRecord(step) && step.type === 'app_usage';
  return Member.allOnboardingStepsComplete() || (needsUse && canMeetUsageGoalToday());
}

const styles = StyleSheet.create({ tilted: { transform: [{ rotate: '-9.5deg' }] } });
