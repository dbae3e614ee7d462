import { useBattleWinners } from './battleData';
import { EntryPage } from './EntryPage';
import { playerName } from './records';

/** The winners of today's battles. */
export const AppBattleBattleWinners = () => (
  <EntryPage
    entries={useBattleWinners()}
    labelOf={playerName}
    emptyMessage="No winners to show right now."
  />
);
