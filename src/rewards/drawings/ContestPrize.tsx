import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { formatNumber, toPoints } from '../../lib/records/points';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { Image } from '../../ui/Image';
import { onPage } from '../../ui/onPage';
import { Text } from '../../ui/Text';
import type { ContestOccurrence } from '../Contests';
import { Card } from '../catalogue/Card';
import { useSpecials } from '../catalogue/useSpecials';
import { EntryButton } from './EntryButton';
import { NoDrawing } from './NoDrawing';

/** Shows the prize of a drawing and the member's entries, with a button to enter. */
export function ContestPrize({ prize }: { prize?: ContestOccurrence }) {
  // Loaded again each time this screen comes to the front, because members earn entries on other screens.
  const { data: specials } = useSpecials({ enabled: useIsFocused() });
  const [isEntering, setEntering] = useState(false);
  // The record in the props may be outdated.
  const contest = specials ? specials.find(({ id }) => id === prize?.id) : prize;
  if (!contest) return <NoDrawing />;

  const { name, body, entry_count, max_entries_per_player, end_at = '' } = contest;
  const limit = toPoints(max_entries_per_player);
  const isPaid = contest.entry_type === 'by_pay';
  const end = new Date(end_at);
  const color = { color: Colors.programBackground() };
  const enter = async () => {
    setEntering(true);
    await Lib.Contests.create_entry(contest);
    setEntering(false);
  };

  return (
    <Card style={styles.card} testID="ContestPrize">
      <Image
        source={{ uri: Lib.Contests.getContestPrizeImageUrl(contest) }}
        resizeMode="contain"
        style={styles.picture}
      />
      <Text role="heading" style={styles.name}>
        {name}
      </Text>
      <Text style={styles.body}>{body}</Text>
      <View style={styles.columns}>
        <View style={styles.column}>
          <Text style={styles.title}>Entries</Text>
          <View style={[styles.badge, { backgroundColor: Colors.programBackground() }]}>
            <Text style={styles.count}>{toPoints(entry_count)}</Text>
          </View>
          <Text>of {limit || 'Unlimited'}</Text>
        </View>
        <View style={styles.column}>
          <Text style={styles.title}>Expires</Text>
          {!Number.isNaN(end.getTime()) && (
            <>
              <Text style={[styles.date, color]}>{TimeHelper.date(end)}</Text>
              <Text style={[styles.date, color]}>@ {TimeHelper.clock(end)}</Text>
            </>
          )}
        </View>
      </View>
      <EntryButton
        contest={contest}
        theme="blue"
        loading={isEntering}
        disabled={isEntering || (isPaid && limit > 0 && toPoints(entry_count) >= limit)}
        onPress={() =>
          isPaid ? askToPay(contest, enter) : Lib.Router.follow(contest.entry_event_target)
        }
        testID="play-trivia-progress-button"
      />
    </Card>
  );
}

export const ContestPrizeScreen = onPage(ContestPrize);

function askToPay(contest: ContestOccurrence, enter: () => void) {
  const { Event, Member, Modals } = Lib;
  const price = toPoints(contest.entry_points);
  const points = formatNumber(price);
  const pay = () => {
    if (toPoints(Member.current.points) < price) {
      Modals.alert('Go earn some points and come back.', 'Not enough points.');
      return;
    }
    enter();
    Event.track('featured_prize_entry_submitted');
  };
  Modals.confirm(
    `Are you sure that you want to spend ${points} points to enter?`,
    `Spend ${points} points?`,
    pay,
    'Yes',
    undefined,
    'No',
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: 15 },
  picture: { width: '100%', aspectRatio: 2 },
  name: { marginTop: 15, fontSize: 20, lineHeight: 26, fontWeight: 'bold', textAlign: 'center' },
  body: { marginTop: 6, fontSize: 15, lineHeight: 21, textAlign: 'center' },
  columns: { alignSelf: 'stretch', flexDirection: 'row', marginVertical: 15 },
  column: { flex: 1, alignItems: 'center' },
  title: { marginBottom: 6, fontSize: 16, fontWeight: 'bold' },
  badge: {
    minWidth: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 4,
    paddingHorizontal: 8,
    borderRadius: 20,
  },
  count: { color: Colors.offWhite, fontSize: 18, fontWeight: 'bold' },
  date: { fontSize: 16, lineHeight: 24, fontWeight: 'bold' },
});
