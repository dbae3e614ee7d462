import { memo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { Empty } from '../ui/Empty';
import { Image } from '../ui/Image';
import { SearchBar } from '../ui/SearchBar';
import { SectionedList } from '../ui/SectionedList';
import { Text } from '../ui/Text';
import { useRoster } from './leagueData';
import type { RosterPlayerRecord } from './records';
import { rosterSections } from './rosterSections';
import { SectionsSkeleton } from './SectionsSkeleton';
import { teamOf } from './teamOf';

/** The players of a team, with a search. */
export function RosterList({ slug }: { slug?: string }) {
  const roster = useRoster(teamOf(slug));
  const [text, setText] = useState('');
  /** The submitted search text. */
  const [search, setSearch] = useState('');
  const find = () => setSearch(text.trim());
  return (
    <SectionedList
      testID="RosterList"
      list={roster}
      sections={rosterSections(roster.data ?? [], search)}
      renderRow={(player) => <RosterRow player={player} />}
      header={
        <SearchBar
          value={text}
          placeholder="Search by name or jersey number"
          onChangeText={setText}
          onSubmitEditing={find}
          onBlur={find}
          containerStyle={styles.search}
        />
      }
      empty={<Empty icon="pika|star" message="Roster info currently unavailable." />}
      skeleton={<SectionsSkeleton rows={3} rowHeight={81} picture={{ size: 60, isRound: true }} />}
    />
  );
}

const RosterRow = memo(function RosterRow({ player }: { player: RosterPlayerRecord }) {
  const { full_name, headshot, position_display, jersey_number } = player;
  return (
    <Pressable
      role="button"
      onPress={() => Lib.Router.goto('playerdetail', { player })}
      style={[styles.row, { backgroundColor: Colors.programBackground() }]}
    >
      {headshot ? (
        <Image source={{ uri: headshot }} style={styles.picture} imageStyle={styles.round} />
      ) : (
        <View style={[styles.picture, styles.round, styles.letterBackground]}>
          <Text style={styles.letter}>{full_name?.[0]}</Text>
        </View>
      )}
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {full_name}
        </Text>
        {position_display && <Text style={styles.position}>{position_display}</Text>}
      </View>
      {Boolean(jersey_number) && <Text style={styles.number}>#{jersey_number}</Text>}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  search: { paddingVertical: 15 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 15,
    paddingVertical: 10,
    paddingHorizontal: 15,
    borderBottomWidth: 1,
    borderBottomColor: 'rgba(0, 0, 0, 0.3)',
  },
  picture: { width: 60, height: 60 },
  round: { borderRadius: 30 },
  letterBackground: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.disabledGray,
  },
  letter: { fontSize: 24, fontWeight: 'bold' },
  texts: { flex: 1 },
  name: { color: 'white', fontSize: 18, lineHeight: 24, fontWeight: 'bold' },
  position: { color: 'white', fontSize: 13, lineHeight: 18, fontStyle: 'italic' },
  number: { color: Colors.green, fontSize: 20, fontWeight: 'bold' },
});
