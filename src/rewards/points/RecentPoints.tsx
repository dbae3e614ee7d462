import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { listOf } from '../../lib/reply';
import { useServerData } from '../../lib/useServerData';
import { Empty } from '../../ui/Empty';
import type { RewardRecord } from '../Reward';
import { GrowingRows } from './GrowingRows';
import { RecentPointsRow } from './RecentPointsRow';
import { RowsSkeleton } from './RowsSkeleton';

declare module '../../lib/useServerData' {
  interface ServerData {
    'reward history': RewardRecord[];
  }
}

/** What the member has got points for lately, for a page that scrolls. */
export function RecentPoints() {
  const { data, hasFailed } = useRewardHistory();
  if (!data) {
    return hasFailed ? (
      <Empty icon="pika|star" message="We couldn't load your points. Please try again later." />
    ) : (
      <RowsSkeleton />
    );
  }
  if (!data.length) {
    return <Empty icon="pika|star" message="No recent points to show yet. Go get'em!" />;
  }
  return (
    <View style={styles.list} testID="RecentPoints">
      <GrowingRows items={data} renderRow={(reward) => <RecentPointsRow reward={reward} />} />
    </View>
  );
}

export const useRewardHistory = () =>
  useServerData(['reward history'], loadHistory, { renewOn: ['Points.earned'] });

const loadHistory = async () =>
  listOf(await Lib.Remote.get<RewardRecord[]>('/member/reward_history.json'));

const styles = StyleSheet.create({ list: { alignItems: 'center' } });
