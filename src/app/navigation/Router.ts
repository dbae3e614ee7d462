import { CommonActions, StackActions, TabActions } from '@react-navigation/native';
import { Debug } from '../../lib/Debug';
import { handles, type RouteObject } from '../../lib/handles';
import { homeRoute } from '../../lib/homeRoute';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import type { MessageRecord } from '../../messaging/MessageModel';
import { analytics } from '../../platform/analytics';
import { isSameRoute } from './isSameRoute';
import type { NeededBy, RouteName } from './RouteRegistry';
import { type SpecialRoute, specialRoutes, storeNames } from './specialRoutes';

type Params = Record<string, unknown>;
type Alias = 'home' | 'home2' | 'signin';

/** A name that the router can open, with or without a query ("points?page=Daily Points"). */
export type Destination =
  | RouteName
  | Alias
  | SpecialRoute
  | (typeof storeNames)[number]
  | `${RouteName}?${string}`
  | `http${string}`;

/** The parameters of a screen, which must include the records that it needs. */
type ParamsOf<Name> =
  unknown extends NeededBy<Name> ? [params?: Params] : [params: Params & NeededBy<Name>];

declare module '../../lib/Trigger' {
  interface Events {
    /** Another screen is about to open. */
    'Page.changed': undefined;
    'Page.reset': undefined;
  }
}

// The next screen replaces these, because there is no reason to return to them.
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

/** Members open these again and again. The stack contains each of them only once. */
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
  // Members sign in to an existing account with their phone number.
  ['signin', () => 'existing_account_flow'],
] satisfies [Alias, () => string][]);

/** Screens that open by themselves when a server reports something. */
const announcements = new Set<string>([
  'message/default',
  'step_completion',
  'elite_joined',
  'redemption/confirm',
] satisfies RouteName[]);

const retryAfter = 1000;
let retry: ReturnType<typeof setTimeout> | undefined;

/** Opens screens by name. All navigation after the setup goes through here. */
export const Router = {
  HOME_TAB: 'home',
  HOURLY_PRIZE_TAB: 'hourly_prize',
  MY_APPS_TAB: 'My Apps',
  MORE_TAB: 'more',

  /** The current tab of `TabNavigator`. */
  current_tab: null as string | null,
  current_route: null as string | null,
  /** The room that the member opened last. */
  current_room: 'home',
  /** The onboarding that the member came from. The route that "home" opens is in `handles.homeRoute`. */
  homeRoute: undefined as string | undefined,
  overTaken: false,
  overTakeBackgroundColor: null as string | null,

  /** Opens a screen, unless it is already on top with the same parameters. */
  goto: <Name extends Destination>(name: Name, ...[params]: ParamsOf<Name>) => open(name, params),

  /** Opens the screen that a server or a link names. Unknown names are ignored. */
  follow: (name?: string | null, params?: Params) => open(name, params),

  /** Always adds a screen to the stack, so the current one stays below it. */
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

  /** Replaces the whole stack by the home route and the named one above it. `hard` omits the home route. */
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
    // During the setup, the next step takes the place of the home.
    if (!handles.navigation) {
      handles.rootNavigation?.navigate(Lib.RouteSelector.next(), undefined, { pop: true });
      return;
    }
    const hasRooms = !Lib.Member.isOnboarding() && Lib.Mentorix.getHomeRoute() !== 'home_feed6';
    if (hasRooms && handles.homeRoom) Router.openHomeRoom();
    else Router.reset();
  },

  /** Opens the first room, scrolled to its top. */
  openHomeRoom() {
    const toTop = () => handles.homeRoom?.scrollTo({ x: 0, y: 0, animated: false });
    toTop();
    Router.goto('home_room');
    // Browsers can't scroll a covered room, so this is repeated when the room is visible.
    setTimeout(toTop, 50);
  },

  /**
   * Closes the screen on top. A message or ads directly below it are closed too. A message stays if the
   * screen above it was opened by a server, or if the message contains a game.
   */
  back() {
    const stack = Router.getNavStack();
    const names = stack.map(({ name }) => name);
    if (!names.length) return;
    const second = names.at(-2) ?? '';
    const isKept = announcements.has(names.at(-1) ?? '') || containsGame(stack.at(-2));
    let count = 1;
    if (/ad_waterfall|message\/default/.test(second) && !isKept) count = 2;
    if (second === 'ad_waterfall' && names.at(-3) === 'ad_waterfall') count = 3;
    count = Math.min(count, names.length - 1);
    if (count) handles.navigation?.dispatch(StackActions.pop(count));
    arriveAt(names[names.length - 1 - count]);
  },

  /** Removes screens from anywhere in the stack, so that the member can't return to them. */
  forget(names: readonly RouteName[]) {
    const state = handles.navigation?.getState();
    const routes = state?.routes.filter(({ name }) => !names.some((gone) => gone === name));
    if (!state || !routes?.length || routes.length === state.routes.length) return;
    const reset = { ...state, routes, index: routes.length - 1 };
    handles.navigation?.dispatch(CommonActions.reset(reset));
    arriveAt(routes.at(-1)?.name);
  },

  /** Closes a screen that a server has opened. Leads back to a message below it, otherwise home. */
  closeAnnouncement() {
    if (Router.getPreviousRoute() === 'message/default') Router.back();
    else Router.goHome();
  },

  /** Whether the screen on top was opened by a server, so that the member should see it first. */
  showsAnnouncement: () => announcements.has(Router.getCurrentRoute()),

  popToBottom() {
    if (Router.getNavStack().length > 1) handles.navigation?.dispatch(StackActions.popToTop());
  },

  /** Returns the name of a room's tab. Editions without a team room open the first room instead. */
  getRoomRoute(name: string) {
    const isMissing = name === 'team_room' && !Lib.Feature.isAvailable('team_room');
    return (!isMissing && rooms.get(name)) || 'HomeRoom';
  },

  getNavStack: (): RouteObject[] => (handles.navigation?.getState()?.routes ?? []) as RouteObject[],
  getCurrentRoute: () => Router.getNavStack().at(-1)?.name ?? 'error',
  getPreviousRoute: () => Router.getNavStack().at(-2)?.name ?? 'error',

  getRoute: (name: string, params?: Params): RouteObject => ({ name, params }),

  /** Adds the parameters of the name's query. They are texts, and replace given ones of the same name. */
  getUrlParams(name = '', params: Params = {}): Params {
    const pairs = (name.split('?')[1] ?? '').split('&').filter(Boolean);
    return { ...params, ...Object.fromEntries(pairs.map((pair) => pair.split('='))) };
  },

  /** Returns whether there is a stack to navigate. */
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

/** Waits until the main app is mounted. Only the last request is kept. */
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
  } else if (top && isSameRoute(top, { name, params })) {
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

/** Returns whether the message contains a game, which opens other screens before it ends. */
function containsGame({ params }: RouteObject = { name: '' }) {
  const message = params?.message as MessageRecord | undefined;
  return message?.component === ('trivia_question_tile' satisfies RouteName);
}
