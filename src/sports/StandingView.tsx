import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { Text } from '../ui/Text';
import type { StandingsRow } from './records';
import { TeamIcon } from './TeamIcon';
import { winLossRecord } from './winLossRecord';

/** A team's row in the standings of its division. */
export const StandingView = memo(function StandingView({ standing }: { standing: StandingsRow }) {
  const { division_rank, sports_team: team } = standing;
  const open = () => Lib.Router.goto('myteam', { source: 'standing_view', slug: team?.slug ?? '' });
  return (
    <Pressable role="button" onPress={open} style={styles.row}>
      <Text style={styles.rank}>#{division_rank}</Text>
      {team?.colors ? (
        <TeamIcon team={{ fullname: team.name, ...team }} size={40} />
      ) : (
        <View style={styles.circle}>
          <Text numberOfLines={1} style={styles.abbr}>
            {team?.abbr}
          </Text>
        </View>
      )}
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.region}>
          {team?.region_label}
        </Text>
        <Text numberOfLines={1} style={styles.name}>
          {team?.name}
        </Text>
      </View>
      <Text>{winLossRecord(standing, ' /')}</Text>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: {
    height: 70,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    paddingHorizontal: 15,
    backgroundColor: 'white',
    borderBottomWidth: 1,
    borderBottomColor: Colors.lightGray,
  },
  rank: { width: 28, fontWeight: 'bold' },
  circle: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 16,
    backgroundColor: Colors.disabledGray,
    borderRadius: 15,
  },
  abbr: { color: 'black', fontSize: 10, fontWeight: 'bold' },
  texts: { flex: 1 },
  region: { fontSize: 12 },
  name: { fontSize: 16, fontWeight: 'bold' },
});
