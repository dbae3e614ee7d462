import { StackRouter } from '@react-navigation/native';
import { handles, type Navigator } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import type { MemberRecord } from '../../lib/records/memberRecords';
import { links } from '../../platform/links';
import { LinkingHelper } from './LinkingHelper';
import { RouteRegistry } from './RouteRegistry';
import { Router } from './Router';

const member: MemberRecord = {
  id: 1,
  features: [],
  feature_flags: [{ name: 'home_feed', value: 'feed7' }],
};

/** Creates the app's stack without its screens. */
function openStack(...names: string[]) {
  const config = {
    // The stack drops unknown names. The screen "ad_waterfall" comes from ad networks.
    routeNames: [...RouteRegistry.names, 'ad_waterfall'],
    routeParamList: {},
    routeGetIdList: {},
  };
  const router = StackRouter({});
  const routes = names.map((name, index) => ({ key: `${name}-${index}`, name }));
  let state = router.getRehydratedState({ index: routes.length - 1, routes }, config);
  const dispatch = (action: Parameters<typeof router.getStateForAction>[1]) => {
    const next = router.getStateForAction(state, action, config);
    if (next) state = router.getRehydratedState(next, config);
  };
  handles.navigation = {
    dispatch,
    getState: () => state,
    navigate: (name: string, params: undefined, options: object) =>
      dispatch({ type: 'NAVIGATE', payload: { name, params, ...options } }),
  } as unknown as Navigator;
}

const shown = () =>
  Router.getNavStack().map(({ name, params }) =>
    params && Object.keys(params).length ? `${name} ${JSON.stringify(params)}` : name,
  );

const opened = jest.spyOn(links, 'open');
const jumped = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  opened.mockClear();
  jumped.mockClear();
  Lib.Member.set({ ...member });
  Lib.Program.current = { slug: 'gleam-play' };
  Lib.Program.remote = { android_app_link: 'market://details?id=gleam' };
  handles.tabs = { dispatch: ({ payload }: never) => jumped(payload) } as unknown as Navigator;
});

test.each<[string, string[], string, object | undefined, string[]]>([
  ['a screen', ['tabs'], 'offer', { id: 5 }, ['tabs', 'offer {"id":5}']],
  ['a query', ['tabs'], 'offer?id=5&x', { id: 1, a: 1 }, ['tabs', 'offer {"id":"5","a":1}']],
  ['the same screen', ['tabs', 'more'], 'more', undefined, ['tabs', 'more']],
  ['other parameters', ['tabs', 'more'], 'more', { a: 1 }, ['tabs', 'more', 'more {"a":1}']],
  [
    'after a game',
    ['tabs', 'trivia/game'],
    'trivia/results',
    { round: {} },
    ['tabs', 'trivia/results {"round":{}}'],
  ],
  [
    'another game',
    ['tabs', 'trivia/home', 'trivia/difficulty', 'trivia/postgame'],
    'trivia/difficulty',
    undefined,
    ['tabs', 'trivia/home', 'trivia/difficulty'],
  ],
  ['the results of no game', ['tabs'], 'trivia/results?round=1', undefined, ['tabs']],
  ['home after a game', ['tabs', 'trivia/game'], 'home', undefined, ['tabs']],
  ['a room', ['tabs', 'offers', 'offer'], 'game_room?page=x', undefined, ['tabs']],
  ['an unknown name', ['tabs'], 'team_leaders', undefined, ['tabs']],
  ['a name that every object has', ['tabs'], 'constructor', undefined, ['tabs']],
  ['tools', ['tabs'], 'qaTools', undefined, ['tabs']],
  ['a record', ['tabs'], 'gearDetail', { gear: {} }, ['tabs', 'gearDetail {"gear":{}}']],
  ['the name of a record', ['tabs'], 'gearDetail?gear=7', undefined, ['tabs']],
  ['support with a query', ['tabs'], 'support?id=3', undefined, ['tabs']],
])('goto %s', (_case, stack, name, params, expected) => {
  openStack(...stack);
  Router.follow(name, params as Record<string, unknown>);
  expect(shown()).toEqual(expected);
});

test.each([
  ['rate', 'market://details?id=gleam'],
  ['https://example.com/rules?a=1', 'https://example.com/rules?a=1'],
])('%s opens outside the app', async (name, url) => {
  openStack('tabs');
  Router.follow(name);
  await jest.runAllTimersAsync();
  expect(opened).toHaveBeenCalledWith(url);
  expect(shown()).toEqual(['tabs']);
});

test('a web page that a link names opens in the browser, which shows its address', async () => {
  Lib.Build.init({ url_scheme: 'gleamplay' });
  openStack('tabs');
  LinkingHelper.handleOpenURL('gleamplay://webview?url=https%3A%2F%2Fexample.com%2Fa&points=900');
  await jest.runOnlyPendingTimersAsync();
  expect(opened).toHaveBeenCalledWith('https://example.com/a');
  expect(shown()).toEqual(['tabs']);
});

test('rooms open as tabs, and the first room replaces a missing team room', () => {
  openStack('tabs', 'offer');
  Router.goto('game_room');
  Router.goto('team_room');
  expect(jumped.mock.calls).toEqual([[{ name: 'GameRoom' }], [{ name: 'HomeRoom' }]]);
});

test('home opens the first room from its top', () => {
  const scrollTo = jest.fn();
  handles.homeRoom = { scrollTo } as unknown as typeof handles.homeRoom;
  openStack('tabs', 'redemptions');
  Router.goto('home');
  expect(shown()).toEqual(['tabs']);
  expect(jumped).toHaveBeenCalledWith({ name: 'HomeRoom' });
  expect(scrollTo).toHaveBeenCalledWith({ x: 0, y: 0, animated: false });
});

test('home replaces the stack as long as the rooms are not mounted', () => {
  jest.spyOn(Lib.Member, 'isOnboarding').mockReturnValueOnce(false);
  handles.homeRoom = undefined;
  handles.tabs = undefined;
  openStack('home_feed6', 'points');
  Router.goHome();
  expect(shown()).toEqual(['tabs']);
});

test('a closed edition shows one screen only, but still opens the store', async () => {
  openStack('tabs', 'offer');
  Lib.Member.set({ ...member, program_disabled: true });
  Router.goto('more');
  Router.goto('upgrade');
  await jest.runAllTimersAsync();
  expect(shown()).toEqual(['program_disabled']);
  expect(opened).toHaveBeenCalledTimes(1);
});

test("a disabled member can't open other screens", () => {
  openStack('tabs', 'offer');
  Lib.Member.set({ ...member, disabled: true });
  Router.goto('more');
  expect(shown()).toEqual(['memberDisabled']);
});

test.each([
  ['gleamplay://webview?url=javascript%3Aalert(1)', ['tabs']],
  ['gleamplay://step_completion?points=50000', ['tabs']],
  ['gleamplay://loader?text=Call%20us', ['tabs']],
  ['gleamplay://elite_joined', ['tabs']],
  ['gleamplay://elite_details', ['tabs']],
  ['gleamplay://onboarding_feed_elite2', ['tabs']],
  ['gleamplay://onboarding2_redeem', ['tabs']],
  ['gleamplay://onboarding_gift_card_selection', ['tabs']],
  ['gleamplay://technical_difficulties', ['tabs']],
  ['gleamplay://article?id=7&title=Hi&description=x', ['tabs', 'article {"id":"7","title":"Hi"}']],
  [
    'gleamplay://come_back?route=more&trigger=Member.signout&title=Free%20points',
    ['tabs', 'come_back {"route":"more"}'],
  ],
  ['gleamplay://come_back?route=memberDisabled', ['tabs', 'come_back {"route":""}']],
  ['gleamplay://trivia/game?level=Hall%20of%20Fame', ['tabs', 'trivia/game']],
  ['gleamplay://devTools', ['tabs']],
  ['gleamplay://invite?id=1', ['tabs']],
  ['gleamplay://memberDisabled', ['tabs']],
  ['gleamplay://program_disabled', ['tabs']],
  ['gleamplay://https:example.invalid', ['tabs']],
  ['gleamplay://userSettings?requiredFields=x&page=1', ['tabs', 'userSettings {"page":"1"}']],
  ['https://example.com/more', ['tabs']],
  ['more', ['tabs']],
])('the link %s', (url, expected) => {
  Lib.Build.init({ url_scheme: 'gleamplay' });
  openStack('tabs');
  LinkingHelper.handleOpenURL(url);
  expect(shown()).toEqual(expected);
});

test.each([
  [['tabs'], ['tabs']],
  [
    ['tabs', 'offers', 'offer'],
    ['tabs', 'offers'],
  ],
  [['tabs', 'message/default', 'offer'], ['tabs']],
  [
    ['tabs', 'message/default', 'message/default'],
    ['tabs', 'message/default'],
  ],
  [
    ['tabs', 'message/default', 'step_completion'],
    ['tabs', 'message/default'],
  ],
  [
    ['tabs', 'message/default', 'redemption/confirm'],
    ['tabs', 'message/default'],
  ],
  [['message/default', 'offer'], ['message/default']],
  [
    ['tabs', 'offers', 'ad_waterfall', 'ad_waterfall', 'offer'],
    ['tabs', 'offers'],
  ],
])('back from %j', (stack, expected) => {
  openStack(...stack);
  Router.back();
  expect(shown()).toEqual(expected);
});

test('a game in a message continues after another screen was opened from it', () => {
  openStack('tabs');
  Router.push('message/default', { message: { id: 5, component: 'trivia_question_tile' } });
  Router.goto('points');
  Router.back();
  expect(Router.getCurrentRoute()).toBe('message/default');
});

test('of the screens requested before the app is ready, only the last one opens', () => {
  handles.navigation = undefined;
  Router.goto('offers');
  Router.push('messages');
  jest.advanceTimersByTime(5000);
  openStack('tabs');
  jest.advanceTimersByTime(1000);
  expect(shown()).toEqual(['tabs', 'messages']);
});

test('a room that is requested before the app is ready opens as a tab', () => {
  const { tabs } = handles;
  Object.assign(handles, { navigation: undefined, tabs: undefined });
  Router.goto('game_room');
  openStack('tabs');
  handles.tabs = tabs;
  jest.advanceTimersByTime(1000);
  expect(jumped).toHaveBeenCalledWith({ name: 'GameRoom' });
  expect(shown()).toEqual(['tabs']);
});

test('the screen for a completed step opens above a game without closing it', () => {
  openStack('tabs', 'trivia/game');
  Lib.Member.onboardingStepCompleted({ step: 'install', position: 2, points_granted: 500 });
  expect(shown()).toEqual([
    'tabs',
    'trivia/game',
    'step_completion {"title":"Step 2","points":500}',
  ]);
});
