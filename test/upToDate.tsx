import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import type { ReactTestRendererJSON, ReactTestRendererNode } from 'react-test-renderer';
import { readEdition } from '../editions/readEdition';
import { buildServers } from '../sandbox/server';
import { RouteScreen } from '../src/app/navigation/RouteScreen';
import { TileRegistry } from '../src/app/navigation/TileRegistry';
import { startListening } from '../src/app/provideServices';
import { store } from '../src/app/state/store';
import { Lib } from '../src/lib/Lib';
import { throttleRender } from '../src/lib/rendering/throttleRender';
import { report } from '../src/lib/report';
import { Trigger } from '../src/lib/Trigger';
import { deviceInfo } from '../src/platform/deviceInfo';
import { TileList } from '../src/ui/tiles/TileList';

// Rendering all places after each event would take too long, so they are rendered when the test says so.
jest.mock('../src/lib/rendering/throttleRender', () => ({
  throttleRender: jest.fn(() => () => {}),
}));
const renderChanges = jest.mocked(throttleRender).mock.calls[0]?.[0] as () => void;

type Records = Record<string, object>;

const host = 'http://localhost';
const day = 86_400_000;
const Tab = createBottomTabNavigator();

/** Routes without a test: lists of tiles, which are tested one by one, and a game that starts when it opens. */
const leftOut = /^(tabs|home_feed[0-5]|onboarding_feed_?[a-z]*\d|trivia\/game)$/;

/** These screens keep data that is the same for all members. */
const sharedByAll = ['redemption/terms', 'terms', 'dailyGiveaway', 'team_picker'];

const places = {
  tiles: () =>
    TileRegistry.keys.map((key) => (
      <Place key={key} name={key}>
        <Tab.Screen name={key}>{() => <TileList tiles={[key]} source="HomeRoom" />}</Tab.Screen>
      </Place>
    )),

  screens: (records: Records) =>
    Lib.RouteRegistry.names
      .filter((name) => !leftOut.test(name))
      .map((name) => {
        const { needs = [] } = Lib.RouteRegistry.get(name) ?? {};
        const params = Object.fromEntries(needs.map((need) => [need, records[need]]));
        return (
          <Place key={name} name={name}>
            <Tab.Screen name={name} component={RouteScreen as never} initialParams={params} />
          </Place>
        );
      }),
};

/** Renders a tile or screen in its own navigator. */
const Place = ({ name, children }: { name: string; children: ReactNode }) => (
  <View testID={name}>
    <NavigationContainer>
      <Tab.Navigator tabBar={() => null} screenOptions={{ headerShown: false }}>
        {children}
      </Tab.Navigator>
    </NavigationContainer>
  </View>
);

/**
 * Opens all tiles or screens, changes much of the member's data, and opens them a second time. The first ones
 * must then show the same as the second ones. Returns how many of them have changed.
 */
export async function expectUpToDate(kind: keyof typeof places): Promise<number> {
  const { open, changeEverything } = await begin(kind);
  const openBefore = open();
  await act(() => pass());
  const atFirst = shownIn(openBefore);
  await changeEverything();
  await actAndWait(() => {
    jest.setSystemTime(Date.now() + day);
    renderChanges();
  });

  const openedNow = open();
  await act(() => pass(10));
  await actAndWait(renderChanges);
  const [still, fresh] = [shownIn(openBefore), shownIn(openedNow)];
  expectSame(still, fresh);
  return [...still].filter(([name, text]) => text !== atFirst.get(name)).length;
}

/**
 * Switches to a new account while the servers are silent, once at the beginning and once after another member
 * has used the app. Both accounts must see the same. Otherwise, the app has kept data of the former member, or
 * accepted a late response for them. There is no sign-out, because it would clear the phone first.
 */
export async function expectForgotten() {
  const { open, changeEverything, signIn, setSilent, holdResponses, releaseResponses } =
    await begin('screens');
  let accounts = 0;
  const showNewAccount = async () => {
    setSilent(true);
    accounts += 1;
    // Sign-ins in quick succession count as one.
    await act(() => pass(3));
    await actAndWait(() => Lib.Member.deviceSignin(`new-member-${accounts}`));
    await signIn();
    await actAndWait(releaseResponses);
    const view = open();
    await act(() => pass());
    const shown = shownIn(view);
    for (const name of sharedByAll) shown.delete(name);
    view.unmount();
    setSilent(false);
    return shown;
  };

  const expected = await showNewAccount();
  await changeEverything();
  const view = open();
  await act(() => pass());
  holdResponses();
  await actAndWait(() => Trigger.fire('App.resume'));
  view.unmount();
  expectSame(await showNewAccount(), expected);
}

/** Signs a new member in to the servers of the sandbox. */
async function begin(kind: keyof typeof places) {
  jest.useFakeTimers({
    now: new Date(2026, 2, 22, 12),
    doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'],
  });
  jest.spyOn(Math, 'random').mockReturnValue(0.5);
  jest.spyOn(deviceInfo, 'uniqueId').mockReturnValue('new-member');
  const { app, world } = buildServers();
  let isSilent = false;
  let heldResponses = Promise.resolve();
  let releaseResponses = () => {};
  globalThis.fetch = (async (address: string, { method, headers, body }: RequestInit = {}) => {
    const isSignIn = /login|attributes/.test(address);
    if (isSilent && !isSignIn) throw new TypeError('Network request failed');
    const answer = await app.request(address, { method, headers, body });
    if (answer.status === 404) report(`No such address: ${method} ${address.split('?', 1)}`);
    if (!isSignIn) await heldResponses;
    return answer;
  }) as typeof fetch;
  const control = (name: string, fields: object) =>
    app.request(`${host}/sandbox/${name}`, { method: 'POST', body: JSON.stringify(fields) });

  const { build, config } = readEdition('gridiron-universal', host);
  startListening();
  Lib.Build.init(build);
  await actAndWait(() => Lib.Config.init(config));
  await actAndWait(() => Lib.AdTracking.refresh());
  await actAndWait(() => Lib.Member.deviceSignin('new-member'));
  const chooseTeam = (sports_team: string) =>
    Object.assign(world.members.at(-1)?.record ?? {}, { sports_team });
  const signIn = async () => {
    chooseTeam('nfl-seattle-seahawks');
    await actAndWait(() => Lib.Member.load());
  };
  await signIn();
  const [card = {}, otherCard] = (await actAndWait(() => Lib.Prize.giftcards(1))) ?? [];
  const [offer = {}] = (await actAndWait(() => Lib.Orbexa.Offer.list())) ?? [];
  const records = { card, prize: card, gear: card, sweepstakes: card, offer };
  const open = () =>
    // Without the usual wrapper, each place has to follow changes by itself, as in the app.
    render(<Provider store={store}>{places[kind](records)}</Provider>, { wrapper: undefined });

  /** Changes the member's data in many ways. */
  const changeEverything = async () => {
    chooseTeam('nfl-denver-broncos');
    await actAndWait(() => control('give-points', { points: 61_000 }));
    await actAndWait(() => Lib.Member.load());
    await actAndWait(() => Lib.Prize.choose(otherCard));
    await actAndWait(() =>
      control('offer-rebate', { points: 9000, vendor: 'all_vendors', minimum: 45_000 }),
    );
    await actAndWait(() => Lib.Bonus.init());
    await actAndWait(() => Lib.Orbexa.Install.create(offer));
    await actAndWait(() => Lib.Subscription.subscribe('team', 'nfl-dallas-cowboys'));
  };
  const setSilent = (value: boolean) => {
    isSilent = value;
  };
  /** Holds back all responses until `releaseResponses` is called. */
  const holdResponses = () => {
    heldResponses = new Promise((resolve) => {
      releaseResponses = resolve;
    });
  };
  return {
    open,
    changeEverything,
    signIn,
    setSilent,
    holdResponses,
    releaseResponses: () => releaseResponses(),
  };
}

function expectSame(shown: Map<string, string>, expected: Map<string, string>) {
  const wrong = [...shown].filter(([name, text]) => text !== expected.get(name));
  expect(wrong.map(([name, shows]) => ({ name, shows, instead: expected.get(name) }))).toEqual([]);
}

async function actAndWait<Answer>(action: () => Answer | Promise<Answer>) {
  let answer: Answer | Promise<Answer> | undefined;
  await act(async () => {
    answer = action();
    await pass();
  });
  return answer;
}

/** Lets time pass on the phone while the servers respond. */
async function pass(seconds = 0.5) {
  for (let turn = 0; turn < 10; turn += 1) {
    await new Promise(setImmediate);
    await jest.advanceTimersByTimeAsync(seconds * 100);
  }
}

/** Returns the texts, labels and pictures of each place. Times are replaced, because they change by themselves. */
function shownIn(view: { toJSON(): unknown }) {
  const drawn = view.toJSON() as ReactTestRendererJSON[];
  return new Map(
    drawn.map((place) => [
      String(place.props.testID),
      partsOf(place)
        .filter(Boolean)
        .join(' | ')
        .replace(/\d+(:\d\d)+/g, 'time')
        .replace(/(\d \| )+: \|( \d( \||$))+/g, 'time')
        .replace(/\d{10}/g, 'number of the account'),
    ]),
  );
}

const partsOf = (node: ReactTestRendererNode): string[] =>
  typeof node === 'string'
    ? [node]
    : [node.props['aria-label'], node.props.source?.uri, ...(node.children ?? []).flatMap(partsOf)];
