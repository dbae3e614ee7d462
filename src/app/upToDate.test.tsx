import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import type { ReactTestRendererJSON, ReactTestRendererNode } from 'react-test-renderer';
import { readEdition } from '../../editions/readEdition';
import { buildServers } from '../../sandbox/server';
import { changes } from '../lib/changes';
import { Lib } from '../lib/Lib';
import { deviceInfo } from '../platform/deviceInfo';
import { TileList } from '../tiles/TileList';
import { RouteScreen } from './navigation/RouteScreen';
import { TileRegistry } from './navigation/TileRegistry';
import { startListening } from './provideServices';
import { store } from './state/store';

// All screens at once are much to draw: they wait until more has happened.
jest.mock('../lib/paced', () => {
  const { limit } = jest.requireActual<typeof import('../lib/limit')>('../lib/limit');
  return { paced: (action: () => void) => limit(4000, 'latest', action) };
});

type Records = Record<string, object>;

const host = 'http://localhost';
const day = 86_400_000;
const { app, world } = buildServers();
const Tab = createBottomTabNavigator();

/** Lists of tiles, which are all there by themselves, and a game that begins when it opens. */
const leftOut = /^(tabs|home_feed[0-5]|onboarding_feed_?[a-z]*\d|trivia\/game)$/;

const screens = Lib.RouteRegistry.names.filter((name) => !leftOut.test(name));

/** Each tile and each screen, as if it were alone in the app. */
const Everything = ({ records }: { records: Records }) => (
  <Provider store={store}>
    {TileRegistry.keys.map((key) => (
      <Place key={key} name={`tile ${key}`}>
        <Tab.Screen name={key}>{() => <TileList tiles={[key]} source="HomeRoom" />}</Tab.Screen>
      </Place>
    ))}
    {screens.map((name) => {
      const { needs = [] } = Lib.RouteRegistry.get(name) ?? {};
      const params = Object.fromEntries(needs.map((need) => [need, records[need]]));
      return (
        <Place key={name} name={`screen ${name}`}>
          <Tab.Screen name={name} component={RouteScreen as never} initialParams={params} />
        </Place>
      );
    })}
  </Provider>
);

const Place = ({ name, children }: { name: string; children: React.ReactNode }) => (
  <View testID={name}>
    <NavigationContainer>
      <Tab.Navigator tabBar={() => null} screenOptions={{ headerShown: false }}>
        {children}
      </Tab.Navigator>
    </NavigationContainer>
  </View>
);

/** Texts, labels and pictures of each place. Clocks run on from one drawing to the next. */
function shownIn(view: { toJSON(): unknown }) {
  const places = view.toJSON() as ReactTestRendererJSON[];
  return new Map(
    places.map((place) => [
      String(place.props.testID),
      partsOf(place)
        .filter(Boolean)
        .join(' | ')
        .replace(/\d+(:\d\d)+/g, 'time')
        .replace(/(\d \| )+: \|( \d \|)+/g, 'time'),
    ]),
  );
}

const partsOf = (node: ReactTestRendererNode): string[] =>
  typeof node === 'string'
    ? [node]
    : [node.props['aria-label'], node.props.source?.uri, ...(node.children ?? []).flatMap(partsOf)];

/** Lets time pass on the phone, and the servers answer meanwhile. */
async function pass(seconds = 0.5) {
  for (let turn = 0; turn < 10; turn += 1) {
    await new Promise(setImmediate);
    await jest.advanceTimersByTimeAsync(seconds * 100);
  }
}

async function happens<Answer>(action: () => Answer | Promise<Answer>) {
  let answer: Answer | Promise<Answer> | undefined;
  await act(async () => {
    answer = action();
    await pass();
  });
  return answer;
}

const control = (name: string, fields: object) =>
  app.request(`${host}/sandbox/${name}`, { method: 'POST', body: JSON.stringify(fields) });

test('whatever happens, all that is open shows what it would show if it were opened now', async () => {
  jest.useFakeTimers({
    now: new Date(2026, 2, 22, 12),
    doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'],
  });
  jest.spyOn(Math, 'random').mockReturnValue(0.5);
  jest.spyOn(deviceInfo, 'uniqueId').mockReturnValue('new-member');
  globalThis.fetch = (async (address: string, { method, headers, body }: RequestInit = {}) =>
    app.request(address, { method, headers, body })) as typeof fetch;

  const { build, config } = readEdition('gridiron-universal', host);
  startListening();
  Lib.Build.init(build);
  await happens(() => Lib.Config.init(config));
  await happens(() => Lib.AdTracking.refresh());
  await happens(() => Lib.Member.deviceSignin('new-member'));
  const known = world.members.at(-1)?.record;
  const chooseTeam = (sports_team: string) => Object.assign(known ?? {}, { sports_team });
  chooseTeam('nfl-seattle-seahawks');
  await happens(() => Lib.Member.load());
  const [card = {}, otherCard] = (await happens(() => Lib.Prize.giftcards(1))) ?? [];
  const [offer = {}] = (await happens(() => Lib.Orbexa.Offer.list())) ?? [];
  const records: Records = { card, prize: card, gear: card, sweepstakes: card, offer };
  const open = render(<Everything records={records} />);
  await act(() => pass());
  const atFirst = shownIn(open);

  chooseTeam('nfl-denver-broncos');
  await happens(() => control('give-points', { points: 61_000 }));
  await happens(() => Lib.Member.load());
  await happens(() => Lib.Prize.choose(otherCard));
  await happens(() =>
    control('offer-rebate', { points: 9000, vendor: 'all_vendors', minimum: 45_000 }),
  );
  await happens(() => Lib.Bonus.init());
  await happens(() => Lib.Orbexa.Install.create(offer));
  await happens(() => Lib.Subscription.subscribe('team', 'nfl-dallas-cowboys'));
  await happens(() => {
    jest.setSystemTime(Date.now() + day);
    changes.tell();
  });

  const anew = render(<Everything records={records} />);
  await act(() => pass(10));
  const [still, fresh] = [shownIn(open), shownIn(anew)];
  const stale = [...still].filter(([name, text]) => text !== fresh.get(name));
  expect(stale.map(([name, shows]) => ({ name, shows, instead: fresh.get(name) }))).toEqual([]);
  // All of this has changed something.
  const changed = [...still].filter(([name, text]) => text !== atFirst.get(name));
  expect(changed.length).toBeGreaterThan(50);
}, 120_000);
