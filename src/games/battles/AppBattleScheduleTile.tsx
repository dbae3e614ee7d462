import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { NoRows } from '../../ui/List';
import { Text } from '../../ui/Text';
import { PlainTile } from '../../ui/tiles/PlainTile';
import { useAwaited } from '../../ui/tiles/TilePlace';
import { AppBattleScheduleBlock } from './AppBattleScheduleBlock';
import { useBattleSeries } from './battleData';
import { ListSkeleton } from './ListSkeleton';
import { hourLabel } from './times';

const hours = Array.from({ length: 24 }, (_, hour) => hour);

/** Which battles begin at which hour of today, from this hour on. What is over comes last. */
export function AppBattleScheduleTile() {
  const list = useBattleSeries();
  const series = list.data;
  useAwaited(!series);
  const schedule = hours.map((hour) => {
    const label = hourLabel(hour);
    return series?.filter((each) => each.hours.includes(label)) ?? [];
  });
  const isEmpty = series && !schedule.some((starting) => starting.length);
  const now = new Date().getHours();
  const block = (hour: number) => (
    <AppBattleScheduleBlock key={hour} hour={hour} series={schedule[hour] ?? []} />
  );
  const label = [styles.label, { color: Theme.text('sub') }];
  return (
    <PlainTile
      title="Today's Battle Schedule"
      subtitle={isEmpty ? 'No battles scheduled today.' : TimeHelper.date3()}
      testID="AppBattleScheduleTile"
    >
      {series?.length ? (
        <View style={styles.list}>
          <View style={styles.head}>
            <Text style={[label, styles.time]}>Time</Text>
            <Text style={label}>Game</Text>
          </View>
          {hours.slice(now).map(block)}
          {now > 0 && <Text style={[label, styles.earlier]}>Earlier Today</Text>}
          {hours.slice(0, now).map(block)}
        </View>
      ) : (
        <NoRows list={list} skeleton={<ListSkeleton />} empty={<View />} />
      )}
      <AwesomeButton
        text="View Weekly Schedule"
        containerStyle={styles.button}
        onPress={() => Lib.Router.goto('app_battle/series', { source: 'app_battle_schedule_tile' })}
      />
    </PlainTile>
  );
}

const styles = StyleSheet.create({
  list: { width: Dimensions.SCREEN_WIDTH },
  head: { flexDirection: 'row', paddingHorizontal: 15, paddingBottom: 8 },
  label: { fontSize: 12, fontWeight: 'bold' },
  time: { width: 70 },
  earlier: { marginTop: 25, paddingHorizontal: 15, paddingBottom: 8 },
  button: { marginTop: 25 },
});
