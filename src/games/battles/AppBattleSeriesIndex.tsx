import { StyleSheet, type TextStyle, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { useViewed } from '../../lib/tracking/useViewed';
import { Empty } from '../../ui/Empty';
import { Image } from '../../ui/Image';
import { List } from '../../ui/List';
import { RoomHeader } from '../../ui/RoomHeader';
import { Text } from '../../ui/Text';
import { useBattleSeries } from './battleData';
import type { SeriesRecord } from './records';

/** The weekly schedule of all battle series. */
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
  return (
    <View style={styles.series}>
      <Image source={{ uri: picture }} style={styles.picture} imageStyle={styles.rounded} />
      <Text role="heading" style={[styles.title, { color: Theme.text() }]}>
        {title}
      </Text>
      <Text style={[styles.description, { color: Theme.text('sub') }]}>{description}</Text>
      <Times label="DAYS" lines={[days]} />
      <Times
        label="HOURS"
        lines={['am', 'pm'].map((half) => hours.filter((hour) => hour.includes(half)))}
        style={styles.hour}
      />
    </View>
  );
}

interface TimesProps {
  label: string;
  lines: readonly string[][];
  /** The style of each text. */
  style?: TextStyle;
}

/** A row of days or hours. In columns side by side, "Monday" would seem to belong to "2am". */
const Times = ({ label, lines, style }: TimesProps) => (
  <View style={styles.times}>
    <Text style={[styles.label, { color: Theme.text('sub') }]}>{label}</Text>
    <View style={styles.lines}>
      {lines.map((times) => (
        <View key={times.join()} style={styles.line}>
          {times.map((time) => (
            <Text key={time} style={[styles.time, { color: Theme.text() }, style]}>
              {time}
            </Text>
          ))}
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  note: { marginTop: 5, marginBottom: 20, fontSize: 12, fontWeight: 'bold', textAlign: 'center' },
  series: { marginBottom: 35 },
  picture: { height: 150 },
  rounded: { borderRadius: 10 },
  title: { marginTop: 12, fontSize: 22, lineHeight: 27, fontWeight: 'bold' },
  description: { marginTop: 4, marginBottom: 4, fontSize: 15, lineHeight: 21 },
  times: { flexDirection: 'row', marginTop: 8 },
  label: { width: 50, fontSize: 12, lineHeight: 22, fontWeight: 'bold' },
  lines: { flex: 1 },
  line: { flexDirection: 'row', flexWrap: 'wrap' },
  time: { marginRight: 14, fontSize: 15, lineHeight: 22, fontWeight: 'bold' },
  hour: { width: '16.6%', marginRight: 0, fontSize: 14 },
});
