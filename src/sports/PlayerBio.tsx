import { ScrollView, StyleSheet, View } from 'react-native';
import { Theme } from '../account/Theme';
import { formatNumber } from '../lib/records/points';
import type { ServerDataState } from '../lib/server/useServerData';
import { TimeHelper } from '../lib/time/TimeHelper';
import { ListStatus } from '../ui/List';
import { Text } from '../ui/Text';
import type { PlayerRecord } from './records';

interface Props {
  player: PlayerRecord;
  /** The state of the request for the player. */
  list: ServerDataState<PlayerRecord>;
}

/** The biography of a player, with a row for each fact. */
export function PlayerBio({ player, list }: Props) {
  const facts = factsOf(player).filter(([, value]) => value);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {facts.map(([name, value]) => (
        <View key={name} style={styles.row}>
          <Text style={[styles.name, { color: Theme.text() }]}>{name}</Text>
          <Text style={[styles.value, { color: Theme.text() }]}>{value}</Text>
        </View>
      ))}
      {!list.data && <ListStatus list={list} what="The player's bio" />}
    </ScrollView>
  );
}

const factsOf = ({ birth_date, height, weight, salary, ...player }: PlayerRecord) =>
  [
    ['Number', player.jersey_number],
    ['Position', player.position_display],
    ['College', player.college],
    ['Highschool', player.high_school],
    ['Draft Year', player.draft_year],
    ['Draft Round', player.draft_round],
    ['Draft Pick', player.draft_pick],
    ['Years Experience', player.years_experience],
    ['Birthday', birth_date && TimeHelper.date(TimeHelper.dayOf(birth_date.slice(0, 10)))],
    ['Home Town', player.birth_place],
    ['Height', height && `${height}'`],
    ['Weight', weight && `${weight}lbs`],
    ['Salary', salary && `$${formatNumber(Math.round(salary))}`],
  ] as const;

const styles = StyleSheet.create({
  page: { paddingBottom: 40 },
  row: {
    flexDirection: 'row',
    columnGap: 15,
    paddingVertical: 12,
    paddingHorizontal: 15,
    borderBottomWidth: 1,
    borderBottomColor: 'rgba(128, 128, 128, 0.4)',
  },
  name: { fontSize: 15, fontWeight: 'bold' },
  value: { flex: 1, fontSize: 15, textAlign: 'right' },
});
