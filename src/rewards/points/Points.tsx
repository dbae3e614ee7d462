import { StyleSheet } from 'react-native';
import { Lib } from '../../lib/Lib';
import { Page } from '../../ui/Page';
import { Tabber } from '../../ui/Tabber';
import { DailyPoints } from './DailyPoints';
import { RecentPoints, useRewardHistory } from './RecentPoints';

/** The member's points, as recent rewards and per day. */
export function Points({ page }: { page?: string }) {
  const { refresh, isRefreshing } = useRewardHistory();
  const refreshAll = () => {
    refresh();
    Lib.DailyBonus.init();
  };
  return (
    <Page onRefresh={refreshAll} isRefreshing={isRefreshing} style={styles.page}>
      <Tabber
        selected={page}
        tabs={[
          { name: 'Recent Points', children: <RecentPoints /> },
          { name: 'Daily Points', children: <DailyPoints /> },
        ]}
      />
    </Page>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 0 } });
