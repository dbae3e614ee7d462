import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { Text } from '../ui/Text';
import { Heart } from './Heart';
import type { PlayerRecord } from './records';
import { TeamIcon } from './TeamIcon';

/** A team or a player as a row with a heart. */
export const TeamItem = memo(function TeamItem({ item }: { item: PlayerRecord }) {
  const key = item.slug || item.key;
  // In the list of a sport's teams, the type is missing.
  const isTeam = item.key_type !== 'player';
  // In these editions, the member picks a single team.
  if (isTeam && Lib.Program.isUniversal()) return null;
  const open = () =>
    isTeam
      ? Lib.Router.goto('myteam', { source: 'team_item', slug: key ?? '' })
      : Lib.Router.goto('playerdetail', { player: item });
  return (
    <View style={styles.row}>
      <Pressable role="button" onPress={open} style={styles.item}>
        <TeamIcon team={item} size={40} />
        <Text numberOfLines={1} style={styles.name}>
          {item.full_name || item.fullname}
        </Text>
      </Pressable>
      <Heart key_type={isTeam ? 'team' : 'player'} slug={key} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 10,
    backgroundColor: 'white',
    borderBottomWidth: 1,
    borderBottomColor: Colors.lightGray,
  },
  item: { flex: 1, flexDirection: 'row', alignItems: 'center', columnGap: 5 },
  name: { flex: 1, fontSize: 16 },
});
