import { PlainTile } from '../../tiles/PlainTile';
import { useAwaited } from '../../tiles/TilePlace';
import { useBattleWinners } from './battleData';
import { EntryList } from './EntryList';
import { ListSkeleton } from './ListSkeleton';

/** Who has won the battles of today. */
export function AppBattleWinnersTile() {
  const { data: winners } = useBattleWinners();
  useAwaited(!winners);
  return (
    <PlainTile
      title="Today's Winners"
      subtitle="Today's winners by the hour."
      testID="AppBattleWinnersTile"
    >
      {!winners && <ListSkeleton />}
      {winners && winners.length > 0 && <EntryList entries={winners} format="hour" />}
    </PlainTile>
  );
}
