import { Loader } from '../../ui/Loader';
import { Page } from '../../ui/Page';
import { AppBattleEntryItem } from './AppBattleEntryItem';
import { useMyEntries } from './battleData';

/** How the member did in recent battles. */
export function AppBattleEntriesIndex() {
  const { data: entries, refresh, isRefreshing } = useMyEntries();
  if (!entries) return <Loader />;
  return (
    <Page solid backgroundColor="white" onRefresh={refresh} isRefreshing={isRefreshing}>
      {entries.map((entry) => (
        <AppBattleEntryItem key={entry.id} entry={entry} />
      ))}
    </Page>
  );
}
