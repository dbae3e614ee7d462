/*
 * Draws a card with a progress bar and a cheer button for friends still in progress. The heading
 * counts with countOf(friends), while the rows come from friendsInProgress and pass through
 * useNearItems, whose `mark` has to stay behind the last row. Each row sends its own cheer through
 * Lib.Recruit and then records it in Throttle, which decides at the next render whether the button
 * appears.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/records/points';
import { noResponseText } from '../../lib/server/response';
import { Throttle } from '../../lib/Throttle';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { useNearItems } from '../../ui/GrowingRows';
import { ProgressBar } from '../../ui/ProgressBar';
import { Text } from '../../ui/Text';
import { FriendRow } from './FriendRow';
import { countOf, type Friend, type Friends, friendsInProgress, sinceInstall } from './friends';
import { GoldText, PageText, TitleText } from './texts';

/** Lists the friends who haven't earned their first gift card yet, and lets the member cheer them. */
export function CheersTab({ friends }: { friends: Friends }) {
  const { near, mark } = useNearItems(friendsInProgress(friends));
  return (
    <View style={styles.tab} testID="RecruitCheersTile">
      <TitleText>
        <GoldText>{formatNumber(countOf(friends))} of your friends </GoldText>
        have installed thanks to you!
      </TitleText>
      <PageText style={styles.text}>Encourage them along by sending them a cheer!</PageText>
      {near.map((friend) => (
        <CheersRow key={friend.id} friend={friend} />
      ))}
      {mark}
    </View>
  );
}

/**
 * The sending state belongs to one row, so a cheer under way disables that friend's button and
 * leaves the others usable.
 */
function CheersRow({ friend }: { friend: Friend }) {
  const [isSending, setSending] = useState(false);
  // Each friend can be cheered once a day.
  const lock = `Cheer.${friend.id}`;
  const cheer = async () => {
    setSending(true);
    // Only a confirmed cheer sets the lock. After a failure the member sees the alert and can
    // press the button again the same day.
    if (await Lib.Recruit.cheer(friend.id)) {
      Throttle.lock(lock, 1, 'days');
      Lib.Event.track('social_cheer_sent');
    } else Lib.Modals.alert(noResponseText, 'Sorry');
    // This has to follow the lock: the render it causes reads Throttle.locked and swaps the button
    // for the notice.
    setSending(false);
  };

  return (
    <FriendRow
      friend={friend}
      text={`(${sinceInstall(friend)})`}
      end={
        Throttle.locked(lock) ? (
          <View style={styles.cheered}>
            <Text style={styles.again}>{'Cheer Again\nTomorrow'}</Text>
          </View>
        ) : (
          <AwesomeButton
            text="Cheer"
            disabled={isSending}
            style={styles.button}
            containerStyle={styles.container}
            onPress={cheer}
          />
        )
      }
    >
      <ProgressBar
        percent={friend.recruitment_progress}
        backgroundColor={Colors.lightGray}
        style={styles.bar}
      />
    </FriendRow>
  );
}

/**
 * Shared with the `cheered` box, so the notice takes the button's 100 by 44 and the row keeps its
 * layout.
 */
const button = { width: 100, height: 44 };

const styles = StyleSheet.create({
  tab: { alignItems: 'center' },
  text: { marginTop: 10, marginBottom: 20 },
  bar: { width: '100%', height: 14 },
  button,
  container: { marginTop: 0, marginBottom: 4 },
  cheered: {
    ...button,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.lightGray4,
    borderRadius: 7,
  },
  again: { color: Colors.gray6, fontSize: 13, lineHeight: 17, textAlign: 'center' },
});
