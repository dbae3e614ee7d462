import { StyleSheet } from 'react-native';
import { Theme } from '../../account/Theme';
import { formatNumber, toPoints } from '../../lib/records/points';
import type { ServerDataState } from '../../lib/server/useServerData';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { replayClass } from '../../platform/sessionReplay';
import { Card } from '../../rewards/catalogue/Card';
import { Avatar } from '../../ui/Avatar';
import { Text } from '../../ui/Text';
import { PlainTile } from '../../ui/tiles/PlainTile';
import type { Leaderboard } from './battleData';
import { EntryList } from './EntryList';
import { type BattleRecord, type EntryRecord, isMine, playerName } from './records';
import { battleTime } from './times';

interface Props {
  battle: BattleRecord;
  leaderboard: ServerDataState<Leaderboard>;
}

/** The leaderboard of a battle, with the winner once it has ended. */
export function AppBattleLeaderboard({ battle, leaderboard }: Props) {
  const { entries, isFinal } = leaderboard.data ?? {};
  const first = entries?.[0];
  return (
    <>
      {first && isFinal && <Winner entry={first} />}
      <PlainTile
        title="Leaderboard"
        subtitle={battle.live ? placeOf(entries) : `Battle Ended ${endOf(battle)}`}
        testID="AppBattleLeaderboard"
      >
        <EntryList
          list={{ ...leaderboard, data: entries }}
          format="rank"
          emptyMessage="Nobody is here yet."
        />
      </PlainTile>
    </>
  );
}

const Winner = ({ entry }: { entry: EntryRecord }) => (
  <Card style={styles.winner} testID="AppBattleLeaderboard Winner">
    <Avatar size={50} />
    <Text numberOfLines={2} style={styles.name} {...replayClass('fs-mask')}>
      {playerName(entry)} won!
    </Text>
    <Text style={[styles.score, { color: Theme.gold(true) }]}>
      +{formatNumber(toPoints(entry.total_score))}
    </Text>
  </Card>
);

function placeOf(entries?: readonly EntryRecord[]): string {
  // A blank keeps the line's height.
  if (!entries) return ' ';
  const position = entries.find(isMine)?.position;
  if (!position) return entries.length ? 'Join this battle!' : 'Be the first to join this battle!';
  const place = TimeHelper.ordinal(position);
  return position > 3 ? `You're in ${place} place.` : `Woohoo ${place} place!`;
}

const endOf = ({ ends }: BattleRecord) => (ends ? battleTime(ends) : '');

const styles = StyleSheet.create({
  winner: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    marginTop: 20,
    padding: 15,
  },
  name: { flex: 1, fontSize: 20, lineHeight: 25, fontWeight: 'bold' },
  score: { fontSize: 20, fontWeight: 'bold' },
});
