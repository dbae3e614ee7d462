import { StyleSheet } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { useServerData } from '../../lib/server/useServerData';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { useViewed } from '../../lib/tracking/useViewed';
import type { PointsByType } from '../../rewards/Reward';
import { Page } from '../../ui/Page';
import { Tabber } from '../../ui/Tabber';
import { Text } from '../../ui/Text';
import { tileTabs } from '../../ui/tiles/TileList';
import { Unavailable } from '../../ui/Unavailable';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'points by type': PointsByType;
  }
}

/** The most points that a member can earn with battles in a day. */
const dailyLimit = 10_000;

const tabs = tileTabs('AppBattleHome', {
  BATTLES: ['app_battle_live', 'app_battle_entries'],
  WINNERS: ['app_battle_winners'],
  SCHEDULE: ['app_battle_schedule'],
});

interface Props {
  /** The screen that opened this one, for tracking. */
  source?: string;
  /** The name of the tab to open. */
  page?: string;
}

/** The home of battles, with tabs for current battles, winners and the schedule. */
export function AppBattleHome({ source = '', page = '' }: Props) {
  useViewed('app_battle_home_viewed', { source });
  const { data: today } = useServerData(
    // With the date in the key, the points of yesterday don't count today.
    ['points by type', TimeHelper.str_date()],
    () => Lib.Reward.daily_points_by_type(),
  );

  if (!Lib.Feature.isAvailable('app_battle')) return <Unavailable />;
  if (toPoints(today?.app_battle) >= dailyLimit) return <EnoughForToday />;
  return (
    <Page style={styles.page} testID="AppBattleHome">
      <Lib.DevHeader />
      <Tabber tabs={tabs} selected={page} testID="AppBattle Tabs" />
    </Page>
  );
}

function EnoughForToday() {
  const line = [styles.line, { color: Theme.text() }];
  return (
    <Page solid style={styles.enough} testID="AppBattleHome">
      <Text role="heading" style={[styles.title, { color: Theme.text('contrast') }]}>
        Beast Mode!
      </Text>
      <Text style={line}>You've hit your limit today.</Text>
      <Text style={line}>Do it again tomorrow!</Text>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  enough: { justifyContent: 'center' },
  title: { marginBottom: 10, fontSize: 36, fontWeight: 'bold' },
  line: { fontSize: 18, lineHeight: 26 },
});
