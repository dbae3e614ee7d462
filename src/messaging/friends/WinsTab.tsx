import { StyleSheet, View } from 'react-native';
import { formatNumber } from '../../lib/records/points';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { PointsBubble } from '../../rewards/PointsBubble';
import { useNearItems } from '../../ui/GrowingRows';
import { FriendRow } from './FriendRow';
import {
  dollarsEarned,
  dollarsFor,
  type Friend,
  type Friends,
  pointsPerDollar,
  winnersOf,
} from './friends';
import { GoldText, PageText, TitleText } from './texts';

/** Lists the friends who have earned a gift card, with the points that each of them brought. */
export function WinsTab({ friends }: { friends: Friends }) {
  const { near, mark } = useNearItems(winnersOf(friends));
  return (
    <View style={styles.tab} testID="RecruitConversionsTile">
      <TitleText>
        Well Done! You've earned{'\n'}
        <GoldText>{formatNumber(dollarsEarned(friends) * pointsPerDollar)} points </GoldText>
        so far.
      </TitleText>
      <PageText style={styles.text}>Keep track of who you can thank in person here!</PageText>
      {near.map((friend, index) => (
        <FriendRow
          key={friend.id}
          friend={friend}
          text={`earned a gift card on\n${dateOf(friend)}! Enjoy your points!`}
          end={<PointsBubble points={dollarsFor(friends, index + 1) * pointsPerDollar} />}
        />
      ))}
      {mark}
    </View>
  );
}

const dateOf = ({ recruitment_completed_at }: Friend) =>
  TimeHelper.date5(new Date(recruitment_completed_at ?? Date.now()));

const styles = StyleSheet.create({
  tab: { alignItems: 'center' },
  text: { marginTop: 10, marginBottom: 20 },
});
