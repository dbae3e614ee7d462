import { PlainTile } from '../../ui/tiles/PlainTile';
import { useAwaited } from '../../ui/tiles/TilePlace';
import { useMyEntries } from './battleData';
import { EntryList } from './EntryList';

/** The member's results in recent battles. */
export function AppBattleEntriesTile() {
  const entries = useMyEntries();
  useAwaited(!entries.data);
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
