import { Lib } from '../../lib/Lib';
import { type ServerDataState, useRefresh } from '../../lib/server/useServerData';
import type { DailyPoints } from '../DailyBonus';

/** The daily points as lists show them. They load with the member, so this sends no request by itself. */
export function useDailyPoints(): ServerDataState<DailyPoints> {
  const { daily_points_history, hasHistory, hasFailed, init } = Lib.DailyBonus;
  const data = hasHistory ? daily_points_history : undefined;
  return { data, hasFailed, ...useRefresh(init) };
}
