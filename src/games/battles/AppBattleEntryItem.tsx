import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { formatNumber, toPoints } from '../../lib/records/points';
import { replayClass } from '../../platform/sessionReplay';
import { Avatar } from '../../ui/Avatar';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { openBattle } from './openBattle';
import type { EntryRecord } from './records';
import { battleTime } from './times';

interface Props {
  entry: EntryRecord;
  /** The name of a player. Without it, the title of the battle is shown. */
  label?: string;
}

/** A battle entry as a row. */
export function AppBattleEntryItem({ entry, label }: Props) {
  const { battle, total_score } = entry;
  if (!battle?.begins) return null;
  return (
    <Pressable role="button" style={styles.row} onPress={() => openBattle(battle)}>
      <Avatar size={40} />
      <Image source={{ uri: battle.icon }} style={styles.icon} imageStyle={styles.rounded} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name} {...(label && replayClass('fs-mask'))}>
          {label || battle.title}
        </Text>
        <Text style={styles.time}>{battleTime(battle.begins)}</Text>
      </View>
      <Text style={[styles.score, { color: Theme.gold(true) }]}>
        {formatNumber(toPoints(total_score))}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 10,
    paddingVertical: 10,
    paddingHorizontal: 15,
  },
  icon: { width: 40, height: 40 },
  rounded: { borderRadius: 8 },
  texts: { flex: 1 },
  name: { fontSize: 16, fontWeight: 'bold' },
  time: { marginTop: 2, color: Colors.gray6, fontSize: 12 },
  score: { fontSize: 17, fontWeight: 'bold' },
});
