import { StyleSheet } from 'react-native';
import { Assets } from '../../account/Assets';
import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { Image } from '../../ui/Image';

/** Shows the $5 gift card that the member has chosen, or a general one. */
export function FirstRewardPicture({ width }: { width: number }) {
  const isChosen = Lib.Prize.is_five_dollar_gift_card();
  return (
    <Image
      source={{ uri: isChosen ? Lib.Prize.image() : Assets.img('amazon-gift-card.png') }}
      resizeMode="contain"
      // The margin hides the empty space above and below the card in its square picture.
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

/** The last step needs another day of use, which is tomorrow if the member has already used an app today. */
function canFinishToday(): boolean {
  const { Member, Orbexa } = Lib;
  const step = Member.feature('onboarding_challenge', 'data');
  const isLast = isRecord(step) && step.type === 'app_usage';
  const hasUsedAppToday = Orbexa.Network.installedApps.some(Orbexa.Usage.isPaidToday);
  return Member.allOnboardingStepsComplete() || (isLast && !hasUsedAppToday);
}

const styles = StyleSheet.create({ tilted: { transform: [{ rotate: '-9.5deg' }] } });
