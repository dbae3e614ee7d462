/*
 * Shows a row of up to three rewards: a sticker, a gift card and a piece of gear. The sticker
 * needs no request, while the card and the gear come from two separate queries, so each can
 * appear, wait or drop out without holding up the others. The props shape the gear query alone.
 * The same component serves inside other views and, wrapped by onPage, as a screen of its own.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../../account/Colors';
import { Lib } from '../../../lib/Lib';
import { useServerData } from '../../../lib/server/useServerData';
import { TimeHelper } from '../../../lib/time/TimeHelper';
import type { PrizeRecord } from '../../../rewards/records';
import { Dimensions } from '../../../ui/Dimensions';
import { Image } from '../../../ui/Image';
import { onPage } from '../../../ui/onPage';
import { Text } from '../../../ui/Text';
import { useCards } from '../../setup/useFirstCards';
import { hasGear } from './FeedStep';

/**
 * Adds the key used below to the shared ServerData interface, which ties 'elite gear' to a list of
 * prizes.
 */
declare module '../../../lib/server/useServerData' {
  interface ServerData {
    'elite gear': PrizeRecord[];
  }
}

/** The filters for the gear. Links pass numbers as text. */
interface Props {
  scope?: string;
  order?: string;
  min_points?: number | string;
  max_points?: number | string;
  q?: string;
  limit?: number | string;
}

/** Shows the rewards that a new member can get within a week. */
export function EliteRewards({ scope, order, min_points, max_points, q, limit }: Props) {
  // Number() turns a text such as "250000" into 250000. A missing, empty, zero or non-numeric
  // minimum falls back to 200,000, so a minimum of 0 can't be requested. The other filters go
  // through as they came.
  const query = {
    scope: scope || 'gear',
    min_points: Number(min_points) || 200_000,
    order,
    max_points,
    q,
    limit,
  };
  const cards = useCards();
  const gear = useServerData(['elite gear', query], () => Lib.Prize.scoped(query), {
    enabled: hasGear(),
  });

  const { CheckPoints, Prize, Program } = Lib;
  const card = cards.data?.[0];
  // Gear that the member has already chosen wins over the first match of the query, and it is
  // shown even when that query is disabled or has failed.
  const wanted = CheckPoints.gear_chosen() ? Prize.chosen() : gear.data?.[0];
  // Reserves the space of a picture that is still loading.
  const placeholder = <View style={styles.reward} />;
  // Keeps the first word of the weekday text, whatever follows it.
  const inTwoDays = TimeHelper.weekday(TimeHelper.after(2, 'days')).split(' ', 1)[0];
  // The card and the gear have three outcomes: the reward once it is known, a placeholder while
  // its data is loading, and nothing after a failure or an empty list. The gear also needs
  // hasGear() for its placeholder, because a disabled query would otherwise reserve the space for
  // good.
  return (
    <View style={styles.row}>
      <Reward image={Program.s3_image('sticker', 'png')} name="FREE Sticker" when="tomorrow" />
      {card ? (
        <Reward image={Prize.image(card)} name="$5 Gift Card" when={`this ${inTwoDays}`} />
      ) : (
        !cards.data && !cards.hasFailed && placeholder
      )}
      {wanted ? (
        <Reward image={Prize.image(wanted)} name="up to 50% OFF Gear" when="for 30 days" />
      ) : (
        hasGear() && !gear.data && !gear.hasFailed && placeholder
      )}
    </View>
  );
}

export const EliteRewardsScreen = onPage(EliteRewards);

const Reward = ({ image, name, when }: { image: string; name: string; when: string }) => (
  <View style={styles.reward}>
    <Image source={{ uri: image }} resizeMode="contain" style={styles.image} />
    <Text style={styles.name}>{name}</Text>
    <Text style={styles.when}>{when}</Text>
  </View>
);

/**
 * On a screen 360 wide a picture measures 90 and a reward 110, so three rewards take 330 and leave
 * 30 to spread between them.
 */
const edge = Dimensions.SCREEN_WIDTH / 4;

const styles = StyleSheet.create({
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingVertical: 20,
    backgroundColor: Colors.offWhite,
  },
  reward: { width: edge + 20, alignItems: 'center' },
  image: { width: edge, height: edge, marginBottom: 10 },
  name: { color: 'black', fontSize: 12, textAlign: 'center' },
  when: { color: Colors.gray6, fontSize: 12, textAlign: 'center' },
});
