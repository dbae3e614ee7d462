import { useIsFocused } from '@react-navigation/native';
import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';
import type { BattleRecord, EntryRecord, SeriesRecord } from './records';
import { useBattleHour } from './useBattleHour';

export interface Leaderboard {
  /** From the first place on. */
  entries: EntryRecord[];
  updated_at: Date;
}

declare module '../../lib/server/useServerData' {
  interface ServerData {
    battles: BattleRecord[];
    'battle entries': EntryRecord[];
    'battle winners': EntryRecord[];
    'battle series': SeriesRecord[];
    'battle entry': EntryRecord;
    'battle leaderboard': Leaderboard;
  }
}

/** The battles of this hour, and when it ends. The next ones come by themselves. */
export function useBattles() {
  const end = useBattleHour();
  // Those of the hour before are over, also when the next ones do not come.
  const battles = useServerData(['battles', end.getTime()], () => Lib.Battle.all(), {
    refreshOn: ['App.resume', 'Battle.changed'],
  });
  return { ...battles, end };
}

/** What changes with the battles of each hour. */
function useHourly() {
  useBattleHour();
  return { refreshOn: eachHour };
}

const eachHour = ['App.resume', 'Battle.ended'] as const;

/** The member's part in recent battles. */
export const useMyEntries = () =>
  useServerData(['battle entries'], () => Lib.Battle.player(), useHourly());

/** Who has won today. */
export const useBattleWinners = () =>
  useServerData(['battle winners'], () => Lib.Battle.winners(), useHourly());

/** Which battles there are, and when. */
export const useBattleSeries = () =>
  useServerData(['battle series'], () => Lib.Battle.series(), useHourly());

/** While there is no connection, nobody tells of turns. */
const newTurns = ['Pusher.reconnected', 'Battle.changed'] as const;

/** The member's part in a battle, new each time its screen comes to the front. */
export const useMyEntry = (battle: BattleRecord) =>
  useServerData(['battle entry', battle.id], () => Lib.Battle.player_battle(battle), {
    refreshOn: newTurns,
    enabled: useIsFocused(),
  });

/** The best players of a battle, and when they were asked for. */
export const useLeaderboard = (battle: BattleRecord) =>
  useServerData(
    ['battle leaderboard', battle.id],
    async () => {
      const entries = await Lib.Battle.leaderboard_combined(battle);
      return entries && { entries, updated_at: new Date() };
    },
    // Who has won is certain when the hour is over.
    { refreshOn: [...newTurns, 'Battle.ended'], enabled: useIsFocused() },
  );
