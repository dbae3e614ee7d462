import { useBattleWinners } from './battleData';
import { EntryPage } from './EntryPage';
import { playerName } from './records';

/** Who has won the battles of today. */
export const AppBattleBattleWinners = () => (
  <EntryPage
    entries={useBattleWinners()}
    labelOf={playerName}
    emptyMessage="No winners to show right now."
  />
);
