import { PlainTile } from '../../ui/tiles/PlainTile';
import { useReservedHeight } from '../../ui/tiles/TileSlot';
import { useMyEntries } from './battleData';
import { EntryList } from './EntryList';

/** The member's results in recent battles. */
export function AppBattleEntriesTile() {
  const entries = useMyEntries();
  useReservedHeight(!entries.data);
  return (
    <PlainTile
      title="My Battles"
      subtitle="Your top scores from recent battles."
      testID="AppBattleEntriesTile"
    >
      <EntryList
        list={entries}
        format="date"
        emptyMessage="No battles found. Join a battle and see your results here."
      />
    </PlainTile>
  );
}
