import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { formatNumber, toPoints } from '../../lib/records/points';
import type { ServerDataState } from '../../lib/server/useServerData';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { replayClass } from '../../platform/sessionReplay';
import { Card } from '../../rewards/catalogue/Card';
import { Avatar } from '../../ui/Avatar';
import { Image } from '../../ui/Image';
import { ListStatus } from '../../ui/List';
import { Text } from '../../ui/Text';
import { ListSkeleton } from './ListSkeleton';
import { openBattle } from './openBattle';
import { type EntryRecord, isMine, playerName } from './records';
import { hourText } from './times';

/** `date` lists the battles of one player, `hour` the winners of one day, `rank` the players of one battle. */
type Format = 'date' | 'hour' | 'rank';

interface Props {
  list: ServerDataState<readonly EntryRecord[]>;
  format: Format;
  emptyMessage: string;
}

/** Battle entries on a card. */
export const EntryList = ({ list, format, emptyMessage }: Props) =>
  list.data?.length ? (
    <Entries entries={list.data} format={format} />
  ) : (
    <ListStatus
      list={list}
      skeleton={<ListSkeleton />}
      empty={
        <Card>
          <Text style={styles.empty}>{emptyMessage}</Text>
        </Card>
      }
    />
  );

const Entries = ({ entries, format }: { entries: readonly EntryRecord[]; format: Format }) => (
  <Card style={styles.list}>
    <View style={styles.row}>
      <Text style={[styles.label, styles.place]}>{format === 'rank' ? 'Rank' : 'Date'}</Text>
      {format !== 'rank' && (
        <Text style={[styles.label, format === 'date' ? styles.wide : styles.narrow]}>Game</Text>
      )}
      {format !== 'date' && <Text style={[styles.label, styles.wide]}>Player</Text>}
      <Text style={styles.label}>{format === 'rank' ? 'Points This Hour' : 'Points'}</Text>
    </View>
    {entries.map((entry) =>
      format === 'rank' ? (
        <PlaceRow key={entry.id} entry={entry} />
      ) : (
        <BattleRow key={entry.id} entry={entry} hasPlayer={format === 'hour'} />
      ),
    )}
  </Card>
);

/** A row of a leaderboard. It can't be pressed, because its battle is already on screen. */
const PlaceRow = ({ entry }: { entry: EntryRecord }) => (
  <View
    style={[styles.row, isMine(entry) && { backgroundColor: `${Theme.contrastColor(true)}80` }]}
  >
    <Text style={[styles.name, styles.place]}>#{entry.position}</Text>
    <Player entry={entry} />
    <Score entry={entry} />
  </View>
);

function BattleRow({ entry, hasPlayer }: { entry: EntryRecord; hasPlayer: boolean }) {
  const { battle } = entry;
  if (!battle?.begins) return null;
  const { begins, icon, title } = battle;
  return (
    <Pressable role="button" style={styles.row} onPress={() => openBattle(battle)}>
      <View style={styles.place}>
        <Text style={styles.day}>
          {TimeHelper.month_name(begins).toUpperCase()} {begins.getDate()}
        </Text>
        <Text style={styles.hour}>{hourText(begins)}</Text>
      </View>
      <Image source={{ uri: icon }} style={styles.picture} imageStyle={styles.rounded} />
      {hasPlayer ? (
        <Player entry={entry} />
      ) : (
        <Text numberOfLines={2} style={[styles.name, styles.wide]}>
          {title}
        </Text>
      )}
      <Score entry={entry} />
    </Pressable>
  );
}

const Player = ({ entry }: { entry: EntryRecord }) => (
  <>
    <Avatar size={40} />
    <Text numberOfLines={2} style={[styles.name, styles.wide]} {...replayClass('fs-mask')}>
      {playerName(entry)}
    </Text>
  </>
);

const Score = ({ entry }: { entry: EntryRecord }) => (
  <Text style={[styles.score, { color: Theme.gold(true) }]}>
    +{formatNumber(toPoints(entry.total_score))}
  </Text>
);

const styles = StyleSheet.create({
  empty: { padding: 20, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  list: { paddingVertical: 8, overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 10,
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
  label: { color: Colors.gray6, fontSize: 12, fontWeight: 'bold' },
  place: { width: 48 },
  narrow: { width: 40 },
  picture: { width: 40, height: 40 },
  rounded: { borderRadius: 8 },
  wide: { flex: 1 },
  name: { fontSize: 15, lineHeight: 19, fontWeight: 'bold' },
  day: { fontSize: 13, fontWeight: 'bold' },
  hour: { color: Colors.gray6, fontSize: 13 },
  score: { fontSize: 17, fontWeight: 'bold', textAlign: 'right' },
});
