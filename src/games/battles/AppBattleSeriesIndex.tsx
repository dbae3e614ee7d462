import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { useViewed } from '../../lib/useViewed';
import { Empty } from '../../ui/Empty';
import { Image } from '../../ui/Image';
import { List } from '../../ui/List';
import { RoomHeader } from '../../ui/RoomHeader';
import { Text } from '../../ui/Text';
import { useBattleSeries } from './battleData';
import type { SeriesRecord } from './records';

/** On which days and at which hours each game has its battles. */
export function AppBattleSeriesIndex({ source = '' }: { source?: string }) {
  useViewed('app_battle_full_schedule_viewed', { source });
  return (
    <List
      list={useBattleSeries()}
      header={
        <>
          <RoomHeader title="WEEKLY SCHEDULE" />
          <Text style={[styles.note, { color: Theme.text('sub') }]}>TIMES ARE IN PACIFIC TIME</Text>
        </>
      }
      renderRow={(series) => <Series series={series} />}
      empty={<Empty icon="fontawesome|calendar" message="No battles to show right now." />}
    />
  );
}

function Series({ series }: { series: SeriesRecord }) {
  const { title, description, picture, days, hours } = series;
  const color = { color: Theme.text() };
  const column = (lines: string[], style?: object) => (
    <View style={[styles.column, style]}>
      {lines.map((line) => (
        <Text key={line} style={[styles.line, color]}>
          {line}
        </Text>
      ))}
    </View>
  );
  return (
    <View style={styles.series}>
      <Image source={{ uri: picture }} style={styles.picture} imageStyle={styles.rounded} />
      <Text role="heading" style={[styles.title, color]}>
        {title}
      </Text>
      <Text style={[styles.description, { color: Theme.text('sub') }]}>{description}</Text>
      <View style={styles.columns}>
        {column(days, styles.days)}
        {column(hours.filter((hour) => hour.includes('am')))}
        {column(hours.filter((hour) => hour.includes('pm')))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { marginTop: 5, marginBottom: 20, fontSize: 12, fontWeight: 'bold', textAlign: 'center' },
  series: { marginBottom: 35 },
  picture: { height: 150 },
  rounded: { borderRadius: 10 },
  title: { marginTop: 12, fontSize: 22, lineHeight: 27, fontWeight: 'bold' },
  description: { marginTop: 4, marginBottom: 12, fontSize: 15, lineHeight: 21 },
  columns: { flexDirection: 'row' },
  column: { flex: 1 },
  days: { flex: 2 },
  line: { fontSize: 15, lineHeight: 22, fontWeight: 'bold' },
});
