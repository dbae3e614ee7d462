import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { serverNow } from '../../lib/server/serverClock';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { ListStatus } from '../../ui/List';
import { Text } from '../../ui/Text';
import { PlainTile } from '../../ui/tiles/PlainTile';
import { useReservedHeight } from '../../ui/tiles/TileSlot';
import { AppBattleScheduleBlock } from './AppBattleScheduleBlock';
import { useBattleSeries } from './battleData';
import { battleHour, hourInSeries } from './battleHours';
import { ListSkeleton } from './ListSkeleton';
import { phoneDelay } from './phoneDelay';

/** The battles of today by the hour: the current hour and the coming ones first, then the earlier ones. */
export function AppBattleScheduleTile() {
  const list = useBattleSeries();
  const series = list.data;
  useReservedHeight(!series);
  const isEmpty = series && !series.some(({ hours }) => hours.length);
  // The next hour's battles can be joined once this phone has loaded them.
  const today = new Date(serverNow() - phoneDelay);
  const { now, coming, earlier } = hoursOf(today);
  const block = (begins: Date) => {
    const name = hourInSeries(begins);
    const starting = series?.filter(({ hours }) => hours.includes(name)) ?? [];
    return (
      <AppBattleScheduleBlock key={begins.getTime()} begins={begins} now={now} series={starting} />
    );
  };
  const label = [styles.label, { color: Theme.text('sub') }];
  return (
    <PlainTile
      title="Today's Battle Schedule"
      subtitle={isEmpty ? 'No battles scheduled today.' : TimeHelper.date3(today)}
      testID="AppBattleScheduleTile"
    >
      {series?.length ? (
        <View style={styles.list}>
          <View style={styles.head}>
            <Text style={[label, styles.time]}>Time</Text>
            <Text style={label}>Game</Text>
          </View>
          {coming.map(block)}
          {earlier.length > 0 && <Text style={[label, styles.earlier]}>Earlier Today</Text>}
          {earlier.map(block)}
        </View>
      ) : (
        <ListStatus list={list} skeleton={<ListSkeleton />} empty={<View />} />
      )}
      <AwesomeButton
        text="View Weekly Schedule"
        containerStyle={styles.button}
        onPress={() => Lib.Router.goto('app_battle/series', { source: 'app_battle_schedule_tile' })}
      />
    </PlainTile>
  );
}

/** When the battle hours of today begin. A day of 25 hours has one more. */
function hoursOf(today: Date) {
  const now = battleHour(today.getTime()).begins;
  const hours = Array.from({ length: 51 }, (_, index) => TimeHelper.add(now, index - 25, 'hours'));
  return {
    now,
    coming: hours.filter((hour) => hour >= now && hour < TimeHelper.beginning_of_tomorrow(today)),
    earlier: hours.filter((hour) => hour < now && hour >= TimeHelper.midnight(today)),
  };
}

const styles = StyleSheet.create({
  list: { width: Dimensions.SCREEN_WIDTH },
  head: { flexDirection: 'row', paddingHorizontal: 15, paddingBottom: 8 },
  label: { fontSize: 12, fontWeight: 'bold' },
  time: { width: 70 },
  earlier: { marginTop: 25, paddingHorizontal: 15, paddingBottom: 8 },
  button: { marginTop: 25 },
});
