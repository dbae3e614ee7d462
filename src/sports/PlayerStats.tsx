import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Text } from '../ui/Text';
import type { PlayerStatistics } from './records';

/** The statistics of a player's season, in groups. */
export function PlayerStats({ statistics }: { statistics: PlayerStatistics }) {
  const color = { color: Theme.text() };
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text role="heading" style={[styles.season, color]}>
        {statistics.season}
      </Text>
      {statistics.statistic_groups?.map(({ group_name, statistics: entries }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: names may come twice
        <View key={index}>
          <Text role="heading" style={[styles.group, color]}>
            {group_name}
          </Text>
          <View style={styles.table}>
            {entries?.map(({ statistic_name, value }, row) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: names may come twice
              <View key={row} style={styles.row}>
                <Text style={styles.name}>{statistic_name}</Text>
                <Text style={styles.value}>{value}</Text>
              </View>
            ))}
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 15, paddingBottom: 40 },
  season: { fontSize: 20, lineHeight: 26, fontWeight: 'bold' },
  group: { marginTop: 15, marginBottom: 8, fontSize: 16, fontWeight: 'bold' },
  table: { backgroundColor: 'white', borderWidth: 1, borderColor: Colors.lightGray },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.lightGray,
  },
  name: { color: Colors.gray6, fontWeight: 'bold' },
  value: { fontWeight: 'normal' },
});
