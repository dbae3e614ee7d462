/*
 * Scrolls a promotion and the list of invited players together. The two are requested separately,
 * so one can appear without the other. `load` brings the list into one shape, and until it has
 * delivered data, ListStatus receives the whole result of the request and takes the place of the
 * rows.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { listOf, recordOf } from '../../lib/server/response';
import { useServerData } from '../../lib/server/useServerData';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { replayClass } from '../../platform/sessionReplay';
import { Avatar } from '../../ui/Avatar';
import { ListStatus } from '../../ui/List';
import { Text } from '../../ui/Text';
import { RecruitFriends } from './RecruitFriends';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'invited players': Player[];
  }
}

/**
 * Both fields are optional because `load` checks only that an entry is a record, not what it
 * contains.
 */
interface Player {
  name?: string;
  created_at?: string;
}

/** Lists the invited friends below the promotion for invitations. */
export function RecruitFriendsView() {
  // An empty list counts as data: it gives no rows and no ListStatus either.
  const players = useServerData(['invited players'], load);
  return (
    <ScrollView style={styles.page}>
      <RecruitFriends />
      {players.data ? (
        players.data.map((player, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the entries have no id
          <View key={index} style={styles.row}>
            <Avatar size={40} />
            <Text style={styles.name} numberOfLines={1} {...replayClass('fs-mask')}>
              {player.name}
            </Text>
            <Text>{dateOf(player)}</Text>
          </View>
        ))
      ) : (
        <ListStatus
          list={players}
          what="The list of your friends"
          textColor={Colors.gray6}
          skeleton={
            <View style={styles.box}>
              <Text style={styles.boxText}>Your Recruits...</Text>
            </View>
          }
        />
      )}
    </ScrollView>
  );
}

/** The server sends a list, or a record whose values are the entries. */
async function load(): Promise<Player[] | undefined> {
  const response = await Lib.Remote.get<object>('/recruits/player.json');
  // Object.values treats both shapes alike: [a, b] and { "5": a, "9": b } each become [a, b], and
  // the keys are dropped. An unusable response stays undefined, which keeps ListStatus on the
  // screen.
  const players = listOf(response) ?? recordOf(response);
  return players && Object.values(players).filter(isRecord);
}

/** "Mar 1st", or nothing without a readable date. */
function dateOf({ created_at }: Player) {
  // A missing date becomes '', which parses to an invalid date whose time is NaN, so the row shows
  // no date. getDate uses the device's time zone, so a moment near midnight can fall on a
  // neighbouring day.
  const date = new Date(created_at ?? '');
  if (Number.isNaN(date.getTime())) return '';
  return `${TimeHelper.month_name(date)} ${TimeHelper.ordinal(date.getDate())}`;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.offWhite },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    padding: 15,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.lightGray,
  },
  name: { flex: 1, fontSize: 16 },
  box: {
    height: 300,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.lightGray4,
  },
  boxText: { color: Colors.gray6, fontSize: 18 },
});
