import { Loader } from '../../ui/Loader';
import { Page } from '../../ui/Page';
import { AppBattleEntryItem } from './AppBattleEntryItem';
import { useBattleWinners } from './battleData';
import { playerName } from './records';

/** Who has won the battles of today. */
export function AppBattleBattleWinners() {
  const { data: winners, refresh, isRefreshing } = useBattleWinners();
  if (!winners) return <Loader />;
  return (
    <Page solid backgroundColor="white" onRefresh={refresh} isRefreshing={isRefreshing}>
      {winners.map((entry) => (
        <AppBattleEntryItem key={entry.id} entry={entry} label={playerName(entry)} />
      ))}
    </Page>
  );
}
