import { CommonActions, StackActions, TabActions } from '@react-navigation/native';
import { Debug } from '../../lib/Debug';
import { handles, type RouteObject } from '../../lib/handles';
import { homeRoute } from '../../lib/homeRoute';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import type { MessageRecord } from '../../messaging/MessageModel';
import { analytics } from '../../platform/analytics';
import type { NeededBy, RouteName } from './RouteRegistry';
import { type SpecialRoute, specialRoutes, storeNames } from './specialRoutes';

type Params = Record<string, unknown>;
type Alias = 'home' | 'home2' | 'signin';

/** Where the member can be sent: a name, which may carry a query ("points?page=Daily Points"). */
export type Destination =
  | RouteName
  | Alias
  | SpecialRoute
  | (typeof storeNames)[number]
  | `${RouteName}?${string}`
  | `http${string}`;

/** The records that a screen can't do without must be among its parameters. */
type ParamsOf<Name> =
  unknown extends NeededBy<Name> ? [params?: Params] : [params: Params & NeededBy<Name>];

declare module '../../lib/Trigger' {
  interface Events {
    /** The member is about to be sent to another screen. */
    'Page.changed': undefined;
    'Page.reset': undefined;
  }
}

// After these the member has nothing to go back to.
const replaced = new Set<string>([
  'trivia/game',
  'trivia/results',
  'redemption/form',
  'redemption/flow',
  'redemption/review',
  'redemption/confirm',
  'redemption/confirmSweepstakes',
  'redirect_tracker',
] satisfies RouteName[]);

/** Each game, or tool, is followed by the next: on the way back, these stand there once. */
const starts = new Set<string>([
  'devTools',
  'trivia/home',
  'trivia/difficulty',
  'trivia/tryouts/home',
] satisfies RouteName[]);

const rooms = new Map<string, string>([
  ['home_room', 'HomeRoom'],
  ['game_room', 'GameRoom'],
  ['rewards_room', 'RewardsRoom'],
  ['team_room', 'TeamRoom'],
  ['trophy_room', 'TrophyRoom'],
  ['profile_room', 'ProfileRoom'],
] satisfies [RouteName, string][]);

const aliases = new Map<string, () => string>([
  ['home', homeRoute],
  ['home2', homeRoute],
  // The only way back into an account is to reconnect it by phone.
  ['signin', () => 'existing_account_flow'],
] satisfies [Alias, () => string][]);

/** What opens by itself, over whatever the member is doing, because a server tells of it. */
const news = new Set<string>([
  'message/default',
  'step_completion',
  'elite_joined',
  'redemption/confirm',
] satisfies RouteName[]);

const retryAfter = 1000;
let retry: ReturnType<typeof setTimeout> | undefined;

/** Shows screens by their names. Everything after the setup is navigated through here. */
export const Router = {
  HOME_TAB: 'home',
  HOURLY_PRIZE_TAB: 'hourly_prize',
  MY_APPS_TAB: 'My Apps',
  MORE_TAB: 'more',

  /** The tab of the older tab navigator. */
  current_tab: null as string | null,
  current_route: null as string | null,
  /** The room that the member saw last. */
  current_room: 'home',
  /** Which onboarding the member came from. `handles.homeRoute` is what "home" means. */
  homeRoute: undefined as string | undefined,
  overTaken: false,
  overTakeBackgroundColor: null as string | null,

  /** Shows a screen; the one that is already on top only when it has other parameters. */
  goto: <Name extends Destination>(name: Name, ...[params]: ParamsOf<Name>) => open(name, params),

  /** Goes where a server or a link says: a name that nobody knows does nothing. */
  follow: (name?: string | null, params?: Params) => open(name, params),

  /** Always adds a screen, so what the member is doing stays below it. */
  push<Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>) {
    if (!Lib.RouteRegistry.isOpen(name, params)) return;
    whenReady(() => {
      Trigger.fire('Page.changed');
      add(name, params);
    });
  },

  replace<Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>) {
    if (!Lib.RouteRegistry.isOpen(name, params)) return;
    handles.navigation?.dispatch(StackActions.replace(name, params));
    Router.current_route = name;
  },

  /** Makes the home route, and the named one above it, the whole stack; `hard` leaves out the first. */
  reset(name?: RouteName, params?: Params, hard = false) {
    const routes: RouteObject[] = hard ? [] : [{ name: homeRoute() }];
    if (name && Lib.RouteRegistry.isOpen(name, params)) routes.push({ name, params });
    if (!routes.length || !handles.navigation) {
      Debug.log('routing', 'Nothing to reset');
      return;
    }
    handles.navigation.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
    arriveAt(routes.at(-1)?.name);
    Trigger.fire('Page.reset');
  },

  hardReset: (name: RouteName, params?: Params) => Router.reset(name, params, true),
  top: ({ name, params }: { name: RouteName; params?: Params }) => Router.hardReset(name, params),

  gotoOnboardRoute() {
    if (Lib.Member.program_disabled()) Router.hardReset('program_disabled');
    else Router.reset();
  },

  goHome() {
    // From the points of a member who is still in the setup, the way home leads on through it.
    if (!handles.navigation) {
      handles.rootNavigation?.navigate(Lib.RouteSelector.next(), undefined, { pop: true });
      return;
    }
    const hasRooms =
      !Lib.Member.isOnboarding() &&
      Lib.Mentorix.getFeatureFlagValue('home_feed') !== 'feed6' &&
      !Lib.Feature.iosPrerelease();
    if (hasRooms && handles.homeRoom) Router.openHomeRoom();
    else Router.reset();
  },

  /** Shows the first room from its top. */
  openHomeRoom() {
    const toTop = () => handles.homeRoom?.scrollTo({ x: 0, y: 0, animated: false });
    toTop();
    Router.goto('home_room');
    // A browser does not scroll a covered room: there it jumps as soon as it shows.
    setTimeout(toTop, 50);
  },

  /**
   * A message, and the ads before a screen, go together with the screen above them. What the server has
   * opened there leaves the message to be read, and a game in it goes on.
   */
  back() {
    const stack = Router.getNavStack();
    const names = stack.map(({ name }) => name);
    if (!names.length) return;
    const second = names.at(-2) ?? '';
    const isKept = news.has(names.at(-1) ?? '') || holdsGame(stack.at(-2));
    let count = 1;
    if (/ad_waterfall|message\/default/.test(second) && !isKept) count = 2;
    if (second === 'ad_waterfall' && names.at(-3) === 'ad_waterfall') count = 3;
    count = Math.min(count, names.length - 1);
    if (count) handles.navigation?.dispatch(StackActions.pop(count));
    arriveAt(names[names.length - 1 - count]);
  },

  /** Takes screens out of the stack, wherever they lie: nobody comes back to them. */
  forget(names: readonly RouteName[]) {
    const state = handles.navigation?.getState();
    const routes = state?.routes.filter(({ name }) => !names.some((gone) => gone === name));
    if (!state || !routes?.length || routes.length === state.routes.length) return;
    const reset = { ...state, routes, index: routes.length - 1 };
    handles.navigation?.dispatch(CommonActions.reset(reset));
    arriveAt(routes.at(-1)?.name);
  },

  /** Home from what the server has opened, unless it lies on a message that is still to be read. */
  leaveNews() {
    if (Router.getPreviousRoute() === 'message/default') Router.back();
    else Router.goHome();
  },

  popToBottom() {
    if (Router.getNavStack().length > 1) handles.navigation?.dispatch(StackActions.popToTop());
  },

  /** The tab of a room. An edition without a team room leads home instead. */
  getRoomRoute(name: string) {
    const isMissing = name === 'team_room' && !Lib.Feature.isAvailable('team_room');
    return (!isMissing && rooms.get(name)) || 'HomeRoom';
  },

  getNavStack: (): RouteObject[] => (handles.navigation?.getState()?.routes ?? []) as RouteObject[],
  getCurrentRoute: () => Router.getNavStack().at(-1)?.name ?? 'error',
  getPreviousRoute: () => Router.getNavStack().at(-2)?.name ?? 'error',

  getRoute: (name: string, params?: Params): RouteObject => ({ name, params }),

  /** The parameters with those of the name's query, which win and stay texts. */
  getUrlParams(name = '', params: Params = {}): Params {
    const pairs = (name.split('?')[1] ?? '').split('&').filter(Boolean);
    return { ...params, ...Object.fromEntries(pairs.map((pair) => pair.split('='))) };
  },

  /** Whether there are screens to navigate. */
  ready: () => Boolean(handles.navigation),

  logScreenView(name: string) {
    Lib.FullStory.event('navigated_to', { route: name });
    analytics.logScreenView(name);
  },

  renderRoute: (route?: RouteObject) => Lib.RouteRegistry.renderRoute(route),
  renderStringRoute: (text: string) => Lib.RouteRegistry.renderRoute(parse(text)),

  closeOverTake() {
    Router.overTaken = false;
    Router.overTakeBackgroundColor = null;
    Lib.Modals.close();
  },
};

function open(text?: string | null, given: Params = {}) {
  if (!text) return;
  if (storeNames.some((name) => name === text)) return Lib.AppVersionHelper.sendToUpdate();
  if (text.startsWith('http')) return openLink(text);
  if (Lib.Member.program_disabled()) return Router.hardReset('program_disabled');
  const openSpecial = specialRoutes.get(text);
  if (openSpecial) return openSpecial();
  if (!Lib.Lifecycle.performMemberChecks()) return;

  const { name, params } = parse(text, given);
  if (!Lib.RouteRegistry.isOpen(name, params)) {
    Debug.log('routing', 'No such route for this member: ', name);
    return;
  }
  whenReady(() => {
    if (rooms.has(name) && handles.tabs) jumpToRoom(Router.getRoomRoute(name));
    else openScreen(name, params);
  });
}

/** Before the main app is there, only the last wish waits for it. */
function whenReady(show: () => void) {
  clearTimeout(retry);
  if (handles.navigation) show();
  else retry = setTimeout(whenReady, retryAfter, show);
}

function openScreen(name: RouteName, params: Params = {}) {
  Trigger.fire('Page.changed');
  const stack = Router.getNavStack();
  const top = stack.at(-1);
  if (name === homeRoute()) {
    if (name === 'tabs' && handles.tabs) Router.openHomeRoom();
    else Router.reset();
    Router.current_route = name;
  } else if (starts.has(name) && stack.some((route) => route.name === name)) {
    handles.navigation?.dispatch(StackActions.popTo(name, params));
    arriveAt(name);
  } else if (top && stack.length > 1 && replaced.has(top.name)) {
    Router.replace(name, params);
  } else if (top?.name === name && isSame(top.params, params)) {
    arriveAt(name);
  } else add(name, params);
}

function add(name: RouteName, params?: Params) {
  handles.navigation?.dispatch(StackActions.push(name, params));
  arriveAt(name);
}

function jumpToRoom(room: string) {
  handles.navigation?.navigate('tabs', undefined, { pop: true });
  handles.tabs?.dispatch(TabActions.jumpTo(room));
}

function openLink(url?: string) {
  if (url) Lib.LinkingHelper.open(url);
}

function parse(text: string, params?: Params): RouteObject {
  const [name = ''] = text.split('?', 1);
  return Router.getRoute(aliases.get(name)?.() ?? name, Router.getUrlParams(text, params));
}

function arriveAt(name = '') {
  Router.current_route = name;
  Router.logScreenView(name);
}

/** The game in a message leads elsewhere before it is over. */
function holdsGame({ params }: RouteObject = { name: '' }) {
  const message = params?.message as MessageRecord | undefined;
  return message?.component === ('trivia_question_tile' satisfies RouteName);
}

const isSame = (one: Params = {}, other: Params = {}) =>
  Object.keys({ ...one, ...other }).every((key) => one[key] === other[key]);
