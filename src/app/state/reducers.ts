import type { Action, Status } from '../../lib/actions';
import { type FeatureModel, featuresByWeight } from '../../lib/edition/FeatureModel';
import type { MemberRecord, Operations, ProgramRecord } from '../../lib/records/memberRecords';
import type { LeagueTeam } from '../../sports/records';

type Fields = Record<string, unknown>;
type Reducer<Slice> = (slice: Slice | undefined, action: Action) => Slice;

const maxHistory = 10;

/** Creates a reducer that merges the record of an action into the slice. Without a record, nothing changes. */
function mergeReducer<Slice extends object>(
  changesOf: (action: Action) => Slice | null | undefined | false,
): Reducer<Slice> {
  return (slice = {} as Slice, action) => {
    const fields = changesOf(action);
    return fields ? { ...slice, ...fields } : slice;
  };
}

export const MemberReducer = mergeReducer<MemberRecord>((a) => a.type === 'Member:Set' && a.member);
export const ConfigReducer = mergeReducer<Fields>((a) => a.type === 'Config:Set' && a.config);
export const TargetingReducer = mergeReducer<Fields>(
  (a) => a.type === 'Targeting:Set' && a.targeting,
);
export const PrizeReducer = mergeReducer<Fields>((a) => a.type === 'Prize:Set' && a.prize);
export const ProgramReducer = mergeReducer<ProgramRecord>(
  (a) => a.type === 'Program:Set' && a.program,
);
export const BuildReducer = mergeReducer<Fields>((a) => a.type === 'Build:Set' && a.values);
export const BonusReducer = mergeReducer<Fields>((a) => a.type === 'Bonus:Set' && a.bonus);
export const StatusReducer = mergeReducer<Status>((a) => a.type === 'App:Status:Set' && a.message);
export const OperationsReducer = mergeReducer<Operations>(
  (a) => a.type === 'Operations:Set' && a.operations,
);
export const PointsReducer = mergeReducer<Fields>((a) => a.type === 'Points:Set' && a.points);
export const FeaturedRedemptionReducer = mergeReducer<Fields>(
  (a) => a.type === 'FeaturedRedemption:Set' && a.featuredRedemption,
);

export const HistoryReducer: Reducer<{ route: string; props?: Fields }[]> = (
  history = [],
  action,
) => {
  if (action.type === 'Router:Back') return history.length > 1 ? history.slice(0, -1) : history;
  if (action.type !== 'Router:Goto' || history.at(-1)?.route === action.route) return history;
  return [...history, { route: action.route, props: action.props }].slice(-maxHistory);
};

export const HomeReducer: Reducer<{ route?: string; props?: Fields }> = (home = {}, action) =>
  action.type === 'Set:Home' ? { route: action.route, props: action.props } : home;

export const NetworkReducer: Reducer<{ ip?: string; whitelisted?: boolean }> = (
  network = {},
  action,
) =>
  action.type === 'Network:Public:Ip:Loaded'
    ? { ip: action.ip, whitelisted: action.whitelisted }
    : network;

export const PrereleaseReducer: Reducer<boolean> = (preRelease = false, action) =>
  action.type === 'Feature:checkIOSLive' ? Boolean(action.iosIsLive) : preRelease;

export const FeatureReducer: Reducer<FeatureModel[]> = (features = [], action) => {
  if (action.type === 'Member:Load') return featuresByWeight(action.member.features);
  return action.type === 'Mentorix:Set' ? featuresByWeight(action.features) : features;
};

export const TeamsReducer: Reducer<LeagueTeam[]> = (teams = [], action) =>
  action.type === 'Teams:Set' ? [...(action.teams ?? [])] : teams;
