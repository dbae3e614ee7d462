import { useIsFocused } from '@react-navigation/native';
import { Lib } from '../../lib/Lib';
import { phoneTime, serverNow } from '../../lib/server/serverClock';
import { serverData, useServerData } from '../../lib/server/useServerData';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { longestDelay } from './phoneDelay';
import {
  type BattleRecord,
  type EntryRecord,
  isDecided,
  isOver,
  type SeriesRecord,
} from './records';
import { useBattleHour } from './useBattleHour';

export interface Leaderboard {
  /** The first place comes first. */
  entries: EntryRecord[];
  updated_at: Date;
  /** The battle was decided before the request. Until then, the first place is only the leader of the moment. */
  isFinal: boolean;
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

/** The battles of this hour and when they end, by the phone's clock. Each hour brings new ones. */
export function useBattles() {
  const ends = useBattleHour();
  // With a key for each hour, a failed request can't keep the previous hour's battles on screen.
  const battles = useServerData(['battles', ends.getTime()], () => loadBattles(ends), {
    refreshOn: ['Battle.changed'],
    // Just after the hour, the server may still send the previous hour's battles. With a shorter pause, a phone would
    // ask for them once more before its delay is over.
    refreshEvery: (list) => (list?.some(isOver) ? longestDelay : undefined),
  });
  return { ...battles, end: phoneTime(ends) };
}

/** Battles in the previous hour's list have ended, even if the server still sends them as live. */
async function loadBattles(ends: Date) {
  const known = battlesUntil(ends);
  // When the member returns in a later hour, this list is still on the screen. It must not get the new battles.
  if (known && serverNow() >= ends.getTime()) return known;
  const battles = await Lib.Battle.all();
  const ended = battlesUntil(TimeHelper.subtract(ends, 1, 'hours'));
  return battles?.map((battle) => ended?.find(({ id }) => id === battle.id) ?? battle);
}

const battlesUntil = (ends: Date) =>
  serverData.getQueryData<BattleRecord[]>(['battles', ends.getTime()]);

/** Options for data that change when the battles of an hour end. */
function useHourly() {
  useBattleHour();
  return { refreshOn: eachHour };
}

const eachHour = ['Battle.ended'] as const;

/** The member's entries in recent battles, loaded again each time their screen comes to the front. */
export const useMyEntries = () =>
  useServerData(['battle entries'], () => Lib.Battle.player(), {
    ...useHourly(),
    enabled: useIsFocused(),
  });

/** The winning entries of today. */
export const useBattleWinners = () =>
  useServerData(['battle winners'], () => Lib.Battle.winners(), useHourly());

/** All battle series, with the days and hours of their battles. */
export const useBattleSeries = () =>
  useServerData(['battle series'], () => Lib.Battle.series(), useHourly());

/** The app misses turns that are played while there is no realtime connection, so it loads the data again afterwards. */
const newTurns = ['Pusher.reconnected', 'Battle.changed'] as const;

/** The member's entry in a battle, loaded again each time its screen comes to the front. */
export const useMyEntry = (battle: BattleRecord) =>
  useServerData(['battle entry', battle.id], () => Lib.Battle.player_battle(battle), {
    refreshOn: newTurns,
    enabled: useIsFocused(),
  });

/** The leaderboard of a battle, and when it was loaded. */
export const useLeaderboard = (battle: BattleRecord) =>
  useServerData(
    ['battle leaderboard', battle.id],
    async () => {
      const isFinal = isDecided(battle);
      const entries = await Lib.Battle.leaderboard_combined(battle);
      return entries && { entries, updated_at: new Date(), isFinal };
    },
    {
      refreshOn: [...newTurns, 'Battle.ended'],
      // The request after the end may have failed, or the screen was opened just before the battle was decided.
      refreshEvery: (leaderboard) =>
        isOver(battle) && leaderboard?.isFinal === false ? longestDelay : undefined,
      enabled: useIsFocused(),
    },
  );
