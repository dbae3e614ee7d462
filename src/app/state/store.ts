import { applyMiddleware, combineReducers, legacy_createStore, type Middleware } from 'redux';
import type { Action } from '../../lib/actions';
import { handles } from '../../lib/handles';
import { changes } from '../../lib/rendering/changes';
import { OrbexaReducer } from './orbexaSlice';
import {
  BonusReducer,
  BuildReducer,
  ConfigReducer,
  FeaturedRedemptionReducer,
  FeatureReducer,
  HistoryReducer,
  HomeReducer,
  MemberReducer,
  NetworkReducer,
  OperationsReducer,
  PointsReducer,
  PrereleaseReducer,
  PrizeReducer,
  ProgramReducer,
  StatusReducer,
  TargetingReducer,
  TeamsReducer,
} from './reducers';

interface StateStore {
  dispatch(action: Action): unknown;
  getState(): unknown;
}

declare module '../../lib/handles' {
  interface Handles {
    store?: StateStore;
  }
}

const RootReducer = combineReducers({
  appState: (state: string = 'active') => state,
  orbexa: OrbexaReducer,
  member: MemberReducer,
  config: ConfigReducer,
  targeting: TargetingReducer,
  prize: PrizeReducer,
  program: ProgramReducer,
  build: BuildReducer,
  bonus: BonusReducer,
  routing: combineReducers({ history: HistoryReducer, home: HomeReducer }),
  network: NetworkReducer,
  status: StatusReducer,
  preRelease: PrereleaseReducer,
  mentorix: combineReducers({ features: FeatureReducer }),
  operations: OperationsReducer,
  points: PointsReducer,
  featuredRedemption: FeaturedRedemptionReducer,
  teams: TeamsReducer,
});

export type AppState = ReturnType<typeof RootReducer>;

/** Lets `dispatch` also accept a function, which can dispatch later. */
const deferredActions: Middleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) =>
    typeof action === 'function' ? action(dispatch, getState) : next(action);

/**
 * Copies of what the services know. Screens read only the slices in `selectors.ts`, and everything else from
 * the services. The state is replaced by a new object at each change.
 */
export const store = legacy_createStore(RootReducer, undefined, applyMiddleware(deferredActions));

handles.store = store;
store.subscribe(changes.notify);
