import { StyleSheet } from 'react-native';
import { Assets } from '../../account/Assets';
import { Lib } from '../../lib/Lib';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { Image } from '../../ui/Image';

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

/** The first day on which a member can have it, from now on: "03/22/2026". */
export function firstRewardDate(): string {
  const joined = new Date(Lib.Member.current.created_at ?? Date.now());
  const first = TimeHelper.add(joined, 24, 'hours').getTime();
  return TimeHelper.date(new Date(Math.max(first, Date.now())));
}

const styles = StyleSheet.create({ tilted: { transform: [{ rotate: '-9.5deg' }] } });
