import type { LeagueTeam } from '../sports/records';
import { handles } from './handles';
import type {
  FeatureEntry,
  MemberRecord,
  Operations,
  ProgramRecord,
} from './records/memberRecords';

type Fields = Record<string, unknown>;

/** The progress of the live update while the app starts. */
export interface Status {
  message?: string;
  ready?: boolean;
}

/**
 * The actions that change the application state, with their fields. Each subsystem declares its own actions
 * beside its code, like the events of `Trigger`.
 */
export interface Actions {
  'Build:Set': { values: Fields };
  'Config:Set': { config: Fields };
  'Router:Goto': { route: string; props?: Fields };
  'Router:Back': object;
  'Set:Home': { route: string; props?: Fields };
  'App:State:Changed': { state: string };
  'App:State:Resumed': { state?: string };
  'App:State:Paused': { state?: string };
  'App:Status:Set': { message: Status };
  'Program:Set': { program: ProgramRecord };
  'Member:Set': { member: MemberRecord };
  'Member:Load': { member: MemberRecord };
  'Targeting:Set': { targeting: Fields };
  'Prize:Set': { prize: Fields | null };
  'Mentorix:Set': { features: readonly FeatureEntry[] };
  'Operations:Set': { operations: Operations };
  'Points:Set': { points: Fields };
  'FeaturedRedemption:Set': { featuredRedemption: Fields };
  'Teams:Set': { teams?: LeagueTeam[] };
  'Bonus:Set': { bonus: Fields | null };
}

export type Action = {
  [Type in keyof Actions]: { type: Type } & Actions[Type];
}[keyof Actions];

/** Changes the application state from anywhere. Does nothing before the state exists. */
export function dispatch(action: Action) {
  handles.store?.dispatch(action);
}

const AppActions = {
  BUILD_SET: 'Build:Set',
  CONFIG_SET: 'Config:Set',
  GOTO: 'Router:Goto',
  BACK: 'Router:Back',
  SET_HOME: 'Set:Home',
  RESUMED: 'App:State:Resumed',
  PAUSED: 'App:State:Paused',
  STATUS_SET: 'App:Status:Set',
} as const satisfies Record<string, keyof Actions>;

const ModelActions = {
  PROGRAM_SET: 'Program:Set',
  MEMBER_SET: 'Member:Set',
  MEMBER_LOAD: 'Member:Load',
  TARGETING_SET: 'Targeting:Set',
  PRIZE_SET: 'Prize:Set',
  MENTORIX_SET: 'Mentorix:Set',
  OPERATIONS_SET: 'Operations:Set',
  POINTS_SET: 'Points:Set',
  FEATURED_REDEMPTION_SET: 'FeaturedRedemption:Set',
} as const satisfies Record<string, keyof Actions>;

const TeamsActions = { TEAMS_SET: 'Teams:Set' } as const satisfies Record<string, keyof Actions>;

export const buildLoadSuccess = (values: Fields) => ({ type: AppActions.BUILD_SET, values });
export const configLoadSuccess = (config: Fields) => ({ type: AppActions.CONFIG_SET, config });
export const goTo = (route: string, props?: Fields) => ({ type: AppActions.GOTO, route, props });
export const goBack = () => ({ type: AppActions.BACK });
export const setHome = (route: string, props?: Fields) => ({
  type: AppActions.SET_HOME,
  route,
  props,
});
export const appResumed = (state?: string) => ({ type: AppActions.RESUMED, state });
export const appPaused = (state?: string) => ({ type: AppActions.PAUSED, state });
export const setStatus = (message: Status) => ({ type: AppActions.STATUS_SET, message });

export const setProgram = (program: ProgramRecord) => ({ type: ModelActions.PROGRAM_SET, program });
export const setMember = (member: MemberRecord) => ({ type: ModelActions.MEMBER_SET, member });
export const loadMember = (member: MemberRecord) => ({ type: ModelActions.MEMBER_LOAD, member });
export const setTargeting = (targeting: Fields) => ({
  type: ModelActions.TARGETING_SET,
  targeting,
});
export const setPrize = (prize: Fields | null) => ({ type: ModelActions.PRIZE_SET, prize });
export const setFeatures = (features: readonly FeatureEntry[]) => ({
  type: ModelActions.MENTORIX_SET,
  features,
});
export const setOperations = (operations: Operations) => ({
  type: ModelActions.OPERATIONS_SET,
  operations,
});
export const setPoints = (points: Fields) => ({ type: ModelActions.POINTS_SET, points });
export const setFeaturedRedemption = (featuredRedemption: Fields) => ({
  type: ModelActions.FEATURED_REDEMPTION_SET,
  featuredRedemption,
});

export const setTeams = (teams?: LeagueTeam[]) => ({ type: TeamsActions.TEAMS_SET, teams });
