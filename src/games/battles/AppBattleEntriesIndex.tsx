import { useMyEntries } from './battleData';
import { EntryPage } from './EntryPage';

/** The member's results in recent battles. */
export const AppBattleEntriesIndex = () => (
  <EntryPage
    entries={useMyEntries()}
    emptyMessage="No battles found. Join a battle and see your results here."
  />
);
