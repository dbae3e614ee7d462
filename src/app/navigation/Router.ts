import { CommonActions, StackActions, TabActions } from '@react-navigation/native';
import { Debug } from '../../lib/Debug';
import { handles, type RouteObject } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { analytics } from '../../platform/analytics';
import { intents } from '../../platform/intents';
import { platformName } from '../../platform/platformName';
import { type RouteName, RouteRegistry } from './RouteRegistry';

type Params = Record<string, unknown>;

/** Names that are no screens: they open something else. */
type SpecialName =
  | 'home'
  | 'upgrade'
  | 'rate'
  | 'appstore'
  | 'feedback'
  | 'support'
  | 'ad_settings'
  | 'redeem_prize'
  | 'signin'
  | 'home2';

/** Where the member can be sent: a name, which may carry a query ("points?page=Daily Points"). */
export type Destination = RouteName | SpecialName | `${RouteName}?${string}` | `http${string}`;

declare module '../../lib/Trigger' {
  interface Events {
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

const rooms = new Map<string, string>([
  ['home_room', 'HomeRoom'],
  ['game_room', 'GameRoom'],
  ['rewards_room', 'RewardsRoom'],
  ['team_room', 'TeamRoom'],
  ['trophy_room', 'TrophyRoom'],
  ['profile_room', 'ProfileRoom'],
]);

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
  history: [] as RouteObject[],
  home_loaded: false,
  /** Which onboarding the member came from. `handles.homeRoute` is what "home" means. */
  homeRoute: undefined as string | undefined,
  overTaken: false,
  overTakeBackgroundColor: null as string | null,

  /** Shows a screen; the one that is already on top only when it has other parameters. */
  goto: (name: Destination, params?: Params) => open(name, params),

  /** Goes where a server or a link says: a name that nobody knows does nothing. */
  follow: (name?: string | null, params?: Params) => open(name, params),

  /** Always adds a screen, so what the member is doing stays below it. */
  push(name: RouteName, params?: Params) {
    if (!RouteRegistry.isOpen(name, params)) return;
    handles.navigation?.dispatch(StackActions.push(name, params));
    arriveAt(name);
  },

  replace(name: RouteName, params?: Params) {
    if (!RouteRegistry.isOpen(name, params)) return;
    handles.navigation?.dispatch(StackActions.replace(name, params));
    Router.current_route = name;
  },

  /** Makes the home route, and the named one above it, the whole stack; `hard` leaves out the first. */
  reset(name?: RouteName, params?: Params, hard = false) {
    const routes: RouteObject[] = hard ? [] : [{ name: homeRoute() }];
    if (name && RouteRegistry.isOpen(name, params)) routes.push({ name, params });
    if (!routes.length || !handles.navigation) {
      Debug.log('routing', 'Nothing to reset');
      return;
    }
    handles.navigation.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
    arriveAt(Router.getCurrentRoute());
    Trigger.fire('Page.reset');
  },

  hardReset: (name: RouteName, params?: Params) => Router.reset(name, params, true),
  top: ({ name, params }: { name: RouteName; params?: Params }) => Router.hardReset(name, params),

  gotoOnboardRoute() {
    if (Lib.Member.program_disabled()) Router.hardReset('program_disabled');
    else Router.reset();
  },

  goHome() {
    const legacyHome = Lib.Mentorix.getFeatureFlagValue('home_feed') === 'feed6';
    if (
      Lib.Member.isOnboarding() ||
      legacyHome ||
      Lib.Feature.iosPrerelease() ||
      !handles.homeRoom
    ) {
      Router.reset();
      return;
    }
    handles.homeRoom.scrollTo({ x: 0, y: 0, animated: false });
    Router.goto('home_room');
  },

  /** Messages and the ads before them go together with the screen above them. */
  back() {
    const names = Router.getNavStack().map(({ name }) => name);
    if (!names.length) return;
    const second = names.at(-2);
    const third = names.at(-3);
    const overAds = second === 'ad_waterfall' && third === 'ad_waterfall';
    const overMessage = second?.includes('ad_waterfall') || second?.includes('message/default');
    const count = Math.min(overAds ? 3 : overMessage ? 2 : 1, names.length - 1);
    if (count) handles.navigation?.dispatch(StackActions.pop(count));
    arriveAt(names[names.length - 1 - count]);
  },

  popToBottom() {
    if (Router.getNavStack().length > 1) handles.navigation?.dispatch(StackActions.popToTop());
  },

  getRoomRoute(name: string) {
    const isMissing = name === 'team_room' && !Lib.Feature.isAvailable('team_room');
    return (!isMissing && rooms.get(name)) || 'HomeRoom';
  },

  getNavStack: (): RouteObject[] => (handles.navigation?.getState()?.routes ?? []) as RouteObject[],
  getCurrentRoute: () => Router.getNavStack().at(-1)?.name ?? 'error',
  getPreviousRoute: () => Router.getNavStack().at(-2)?.name ?? 'error',

  /** Whether there are screens to navigate. */
  ready: () => Boolean(handles.navigation),

  logScreenView(name: string) {
    Lib.FullStory.event('navigated_to', { route: name });
    analytics.logScreenView(name);
  },

  renderRoute: (route?: RouteObject) => RouteRegistry.renderRoute(route),
  renderStringRoute: (text: string) => RouteRegistry.renderRoute(parse(text)),

  closeOverTake() {
    Router.overTaken = false;
    Router.overTakeBackgroundColor = null;
    Lib.Modals.close('overtake');
  },
};

/** The route that "home" means. Until its screen is built, the rooms are home. */
export function homeRoute(): string {
  const name = handles.homeRoute;
  return name && RouteRegistry.isBuilt(name) ? name : 'tabs';
}

function open(text: string | null | undefined, given?: Params) {
  if (!text || openSpecial(text, given)) return;
  if (Lib.Member.program_disabled()) {
    Router.hardReset('program_disabled');
    return;
  }
  const { name, params } = parse(text, given);
  if (!RouteRegistry.isOpen(name, params)) {
    Debug.log('routing', 'No such route for this member: ', name);
    return;
  }

  // Before the main app is there, only the last wish waits for it.
  clearTimeout(retry);
  const { navigation } = handles;
  if (!navigation) {
    retry = setTimeout(() => open(name, params), retryAfter);
    return;
  }

  Trigger.fire('Page.changed');
  const stack = Router.getNavStack();
  const top = stack.at(-1);
  if (name === homeRoute()) {
    goToHomeRoute(name);
  } else if (top && stack.length > 1 && replaced.has(top.name)) {
    Router.replace(name as RouteName, params);
  } else {
    if (top?.name !== name || !isSame(top.params, params)) {
      navigation.dispatch(StackActions.push(name, params));
    }
    arriveAt(name);
  }
}

function goToHomeRoute(name: string) {
  Router.current_route = name;
  if (name !== 'tabs' || !handles.tabs) Router.reset();
  else jumpToRoom('HomeRoom');
}

function jumpToRoom(room: string) {
  handles.navigation?.navigate('tabs', undefined, { pop: true });
  handles.tabs?.dispatch(TabActions.jumpTo(room));
}

/** Opens what is no screen of its own; answers whether the name was such a one. */
function openSpecial(text: string, params?: Params): boolean {
  if (['upgrade', 'rate', 'appstore'].includes(text)) {
    const url = Lib.Program.app_store_url();
    if (url) Lib.LinkingHelper.open(url);
    return true;
  }
  if (text.startsWith('http')) {
    Lib.LinkingHelper.open(text);
    return true;
  }
  if (Lib.Member.program_disabled()) return false;

  const room = text.split('?', 1)[0] ?? '';
  if (rooms.has(room) && handles.navigation && handles.tabs) {
    jumpToRoom(Router.getRoomRoute(room));
    return true;
  }
  switch (text) {
    case 'feedback':
      Lib.Zendesk?.startChat('feedback');
      return true;
    case 'support':
      Lib.Zendesk?.showHelpCenter(params?.id == null ? undefined : String(params.id));
      return true;
    case 'ad_settings':
      if (platformName === 'android') {
        intents.start('com.google.android.gms.settings.ADS_PRIVACY');
      } else intents.openAppSettings();
      return true;
    case 'redeem_prize':
      Lib.Prize?.redeem();
      return true;
    default:
      return false;
  }
}

/** A name with a query as a route; the query's values win and stay texts. */
function parse(text: string, given: Params = {}): RouteObject {
  const [written = '', query = ''] = text.split('?');
  const params = { ...given };
  for (const pair of query.split('&').filter(Boolean)) {
    const [key = '', value] = pair.split('=');
    params[key] = value;
  }
  return { name: aliases.get(written)?.() ?? written, params };
}

const aliases = new Map<string, () => string>([
  ['home', homeRoute],
  ['home2', homeRoute],
  // The only way back into an account is to reconnect it by phone.
  ['signin', () => 'existing_account_flow' satisfies RouteName],
]);

function arriveAt(name = '') {
  Router.current_route = name;
  Router.logScreenView(name);
}

const isSame = (one: Params = {}, other: Params = {}) => {
  const keys = Object.keys({ ...one, ...other });
  return keys.every((key) => one[key] === other[key]);
};
