import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { listOf } from '../../lib/server/response';
import { useServerData } from '../../lib/server/useServerData';
import { Empty } from '../../ui/Empty';
import { Rows } from '../../ui/List';
import type { RewardRecord } from '../Reward';
import { RecentPointsRow } from './RecentPointsRow';
import { RowsSkeleton } from './RowsSkeleton';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'reward history': RewardRecord[];
  }
}

/** Lists the rewards that the member earned lately. Must be inside a page that scrolls. */
export const RecentPoints = () => (
  <View style={styles.list} testID="RecentPoints">
    <Rows
      list={useRewardHistory()}
      renderRow={(reward) => <RecentPointsRow reward={reward} />}
      skeleton={<RowsSkeleton />}
      what="The list of your points"
      empty={
        <Empty
          icon="pika|star"
          message="No recent points to show yet. Go get'em!"
          action={{ text: 'Earn Points', onPress: () => Lib.Router.goHome() }}
        />
      }
    />
  </View>
);

export const useRewardHistory = () =>
  useServerData(['reward history'], loadHistory, {
    refreshOn: ['Points.earned', 'Pusher.reconnected'],
    // The connection is renewed at each return.
    refreshOnReturn: false,
  });

const loadHistory = async () =>
  listOf(await Lib.Remote.get<RewardRecord[]>('/member/reward_history.json'));

const styles = StyleSheet.create({ list: { alignItems: 'center' } });
