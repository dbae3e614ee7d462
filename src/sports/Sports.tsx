import { Pressable, StyleSheet } from 'react-native';
import { Assets } from '../account/Assets';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { Empty } from '../ui/Empty';
import { Image } from '../ui/Image';
import { List } from '../ui/List';
import { Text } from '../ui/Text';
import { useSports } from './leagueData';
import type { Sport } from './records';

/** The icons by the code of the sport. Some leagues share one. */
const icons: Record<string, string> = {
  A1: 'nearby-teams',
  AA: 'mlb',
  AB: 'nfl',
  AC: 'nba',
  AD: 'nhl',
  AE: 'nba',
  AF: 'nfl',
  AH: 'mls',
};

/** The sports whose teams can be followed. */
export const Sports = () => (
  <List
    list={useSports()}
    renderRow={(sport) => <SportRow sport={sport} />}
    empty={<Empty />}
    style={styles.list}
  />
);

function SportRow({ sport: { code = '', abbr } }: { sport: Sport }) {
  const icon = icons[code];
  const open = () =>
    code === 'A1' ? Lib.Router.goto('nearby_teams') : Lib.Router.goto('teams', { code });
  return (
    <Pressable role="button" onPress={open} style={styles.row}>
      {icon && <Image source={{ uri: Assets.img(`icons/icon-${icon}.png`) }} style={styles.icon} />}
      <Text style={styles.name}>{abbr}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  list: { padding: 0 },
  row: {
    height: 54,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingHorizontal: 15,
    backgroundColor: 'white',
    borderBottomWidth: 1,
    borderBottomColor: Colors.lightGray,
  },
  icon: { width: 20, height: 20 },
  name: { fontSize: 16 },
});
