import type { StandingsRow } from './records';

/** Returns "10-6-1 / .618". Before the first game, the share of wins is left out. */
export function winLossRecord(row: StandingsRow, slash = ' / ') {
  const { wins, losses, ties, win_pct } = row;
  const games = `${wins ?? 0}-${losses ?? 0}${ties ? `-${ties}` : ''}`;
  return win_pct ? `${games}${slash}${win_pct}` : games;
}
