import type { Action, Actions } from '../../lib/actions';
import { type FeatureModel, featuresByWeight } from '../../lib/FeatureModel';
import type { MemberRecord, Operations, ProgramRecord } from '../../lib/records';

type Fields = Record<string, unknown>;
type Reducer<Slice> = (slice: Slice | undefined, action: Action) => Slice;

const longestHistory = 10;

/** A record that takes over the fields of what the action carries; nothing given changes nothing. */
function merged<Slice extends object, Type extends keyof Actions>(
  type: Type,
  payload: (action: Actions[Type]) => Slice | null | undefined,
): Reducer<Slice> {
  return (slice = {} as Slice, action) => {
    const fields = action.type === type && payload(action as unknown as Actions[Type]);
    return fields ? { ...slice, ...fields } : slice;
  };
}

export const MemberReducer = merged<MemberRecord, 'Member:Set'>('Member:Set', (a) => a.member);
export const ConfigReducer = merged<Fields, 'Config:Set'>('Config:Set', (a) => a.config);
export const TargetingReducer = merged<Fields, 'Targeting:Set'>(
  'Targeting:Set',
  (a) => a.targeting,
);
export const PrizeReducer = merged<Fields, 'Prize:Set'>('Prize:Set', (a) => a.prize);
export const ProgramReducer = merged<ProgramRecord, 'Program:Set'>('Program:Set', (a) => a.program);
export const BuildReducer = merged<Fields, 'Build:Set'>('Build:Set', (a) => a.values);
export const BonusReducer = merged<Fields, 'Bonus:Set'>('Bonus:Set', (a) => a.bonus);
export const StatusReducer = merged<{ message?: string; ready?: boolean }, 'App:Status:Set'>(
  'App:Status:Set',
  (a) => a.message,
);
export const OperationsReducer = merged<Operations, 'Operations:Set'>(
  'Operations:Set',
  (a) => a.operations,
);
export const PointsReducer = merged<Fields, 'Points:Set'>('Points:Set', (a) => a.points);
export const FeaturedRedemptionReducer = merged<Fields, 'FeaturedRedemption:Set'>(
  'FeaturedRedemption:Set',
  (a) => a.featuredRedemption,
);

export const HistoryReducer: Reducer<{ route: string; props?: Fields }[]> = (
  history = [],
  action,
) => {
  if (action.type === 'Router:Back') return history.length > 1 ? history.slice(0, -1) : history;
  if (action.type !== 'Router:Goto' || history.at(-1)?.route === action.route) return history;
  return [...history, { route: action.route, props: action.props }].slice(-longestHistory);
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

export const TeamsReducer: Reducer<Fields[]> = (teams = [], action) =>
  action.type === 'Teams:Set' ? [...(action.teams ?? [])] : teams;
