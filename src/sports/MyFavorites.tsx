import { Pressable, StyleSheet } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { Empty } from '../ui/Empty';
import { Ion } from '../ui/icons/Ion';
import { SectionedList } from '../ui/SectionedList';
import { SettlingView } from '../ui/SettlingView';
import { Unavailable } from '../ui/Unavailable';
import { byName, favoritePlayers } from './favoritePlayers';
import { hasRosters } from './hasRosters';
import { TeamItem } from './TeamItem';
import { useFollowed } from './useFollowed';

/** All teams and players that the member follows, with a button to add more. */
export const MyFavorites = () => (hasRosters() ? <Favorites /> : <Unavailable />);

function Favorites() {
  const { Member, Program, Router } = Lib;
  const list = useFollowed();
  const followed = list.data ?? [];
  const isUniversal = Program.isUniversal();
  const teams = isUniversal ? [] : followed.filter(({ key_type }) => key_type === 'team');
  const sections = [
    { title: 'TEAMS', data: teams.sort(byName) },
    ...favoritePlayers(followed),
  ].filter(({ data }) => data.length);
  const add = () =>
    isUniversal
      ? Router.goto('roster', { slug: Member.current.sports_team ?? '' })
      : Router.goto('sports');
  return (
    <SettlingView rowCount={followed.length} style={styles.page}>
      <SectionedList
        testID="MyFavorites"
        list={list}
        sections={sections}
        renderRow={(item) => <TeamItem item={item} />}
        empty={<Empty icon="pika|heart" message="No Favorites Selected" />}
        style={styles.list}
      />
      <Pressable role="button" aria-label="Add" onPress={add} style={styles.add}>
        <Ion name="md-add" size={30} color="white" />
      </Pressable>
    </SettlingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingBottom: 100 },
  add: {
    position: 'absolute',
    right: 25,
    bottom: 25,
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.blue,
    borderRadius: 25,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.4)',
  },
});
