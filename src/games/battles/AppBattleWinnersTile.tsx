import { PlainTile } from '../../ui/tiles/PlainTile';
import { useReservedHeight } from '../../ui/tiles/TileSlot';
import { useBattleWinners } from './battleData';
import { EntryList } from './EntryList';

/** The winners of today's battles. */
export function AppBattleWinnersTile() {
  const winners = useBattleWinners();
  useReservedHeight(!winners.data);
  return (
    <PlainTile
      title="Today's Winners"
      subtitle="Today's winners by the hour."
      testID="AppBattleWinnersTile"
    >
      <EntryList list={winners} format="hour" emptyMessage="No winners to show right now." />
    </PlainTile>
  );
}
