import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { useServerData } from '../../lib/server/useServerData';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { replayClass } from '../../platform/sessionReplay';
import { Avatar } from '../../ui/Avatar';
import { NoRows } from '../../ui/List';
import { Text } from '../../ui/Text';
import { RecruitFriends } from './RecruitFriends';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'invited players': Player[];
  }
}

interface Player {
  name?: string;
  created_at?: string;
}

/** Who has come along so far, below the promotion that asks for more. */
export function RecruitFriendsView() {
  const players = useServerData(['invited players'], load);
  return (
    <ScrollView style={styles.page}>
      <RecruitFriends />
      {players.data ? (
        players.data.map((player, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a player has no id here
          <View key={index} style={styles.row}>
            <Avatar size={40} />
            <Text style={styles.name} numberOfLines={1} {...replayClass('fs-mask')}>
              {player.name}
            </Text>
            {player.created_at && <Text>{dateOf(new Date(player.created_at))}</Text>}
          </View>
        ))
      ) : (
        <NoRows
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

/** They come as a list, or as a record with one entry for each. */
async function load(): Promise<Player[] | undefined> {
  const { body, failed } = await Lib.Remote.get('/recruits/player.json');
  const players = failed || !body ? undefined : Object.values(body);
  return players?.every(isRecord) ? players : undefined;
}

/** "Mar 1st" */
const dateOf = (date: Date) =>
  `${TimeHelper.month_name(date)} ${TimeHelper.ordinal(date.getDate())}`;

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
