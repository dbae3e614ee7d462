import type { StandingsRow } from './records';

/** "10-6-1 / .618". Before the first game there is no share of wins. */
export function recordOf(row: StandingsRow, slash = ' / ') {
  const { wins, losses, ties, win_pct } = row;
  const games = `${wins ?? 0}-${losses ?? 0}${ties ? `-${ties}` : ''}`;
  return win_pct ? `${games}${slash}${win_pct}` : games;
}
