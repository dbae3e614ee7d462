import { ScrollView, StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { Background } from '../../ui/Background';
import { RefreshControl } from '../../ui/RefreshControl';
import { Tabber } from '../../ui/Tabber';
import { DailyPoints } from './DailyPoints';
import { RecentPoints, useRewardHistory } from './RecentPoints';

const tabs = [
  { name: 'Recent Points', children: <RecentPoints /> },
  { name: 'Daily Points', children: <DailyPoints /> },
];

/** The member's points: what they were for, and how many came each day. */
export function Points({ page }: { page?: string }) {
  const { refresh, isRefreshing } = useRewardHistory();
  const refreshAll = () => {
    refresh();
    Lib.DailyBonus.init();
  };
  return (
    <View style={styles.page}>
      <Background />
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refreshAll} />}
      >
        <Tabber tabs={tabs} selected={page} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: 40 },
});
