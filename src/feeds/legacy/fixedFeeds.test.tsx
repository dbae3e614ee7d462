/*
 * Tests which tiles the older feeds offer and how they react to changes of the member, the apps
 * and the app's state. Each test starts with the same program and a member without apps, xp or
 * redemptions, and then changes the shared Lib objects. Changes made while a screen is mounted run
 * inside act, so that their renders finish before the next check.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { answered } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { InstalledAppModel } from '../../lib/records/InstalledAppModel';
import { Trigger } from '../../lib/Trigger';
import { TileList } from '../../ui/tiles/TileList';
import { HomeFeed6, tilesOfFeed6 } from './HomeFeed6';
import { HomeFeedWelcomeTile } from './HomeFeedWelcomeTile';
import { PrizeCollectionView } from './PrizeCollectionView';

/**
 * Setting the list alone tells no one; the trigger announces the change to mounted tiles.
 */
const install = () => {
  Lib.Orbexa.Network.installedApps = [new InstalledAppModel({ id: 1 })];
  Trigger.fire('OrbexaNetwork.getInstalledApps.complete');
};

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init({ program_id: 'gleam-play' });
  Lib.Program.current = { id: 41, slug: 'gleam-play' };
  Lib.Orbexa.Network.installedApps = [];
  Lib.Member.set({ id: 1, player_id: 11, account_age: 3, xp: 0, features: [] });
});

// One program lists the promo only after an install, the other in both cases. Counting the matches
// also catches a tile that is listed twice.
test.each([
  ['gleam-play', false, 0],
  ['gleam-play', true, 1],
  ['seek-find-perks', false, 1],
  ['seek-find-perks', true, 1],
])('%s offers the first gift card once (with apps: %s)', (slug, hasApps, times) => {
  Lib.Program.current = { slug };
  // The apps must be in place before tilesOfFeed6() is called, because the result is a plain list.
  if (hasApps) install();
  expect(tilesOfFeed6().filter((tile) => tile === 'gift_card_promo')).toHaveLength(times);
});

test('a tile disappears once the member has completed its step', async () => {
  await showScreen(<HomeFeedWelcomeTile />);
  // The member has an app now but still 0 xp, so the tile must stay.
  await act(async () => install());
  screen.getByText('Play games & earn rewards');
  // The spread keeps the same account, and 100 xp is the first value that hides the tile.
  await act(async () => Lib.Member.set({ ...Lib.Member.current, xp: 100 }));
  expect(screen.queryByText('Play games & earn rewards')).toBeNull();
});

test('tiles that are chosen once are chosen again for another account', async () => {
  await showScreen(<HomeFeed6 />);
  await act(answered);
  expect(screen.queryByText('Hourly Prize')).toBeNull();
  // The new id makes this another account, and its redemption lets the hourly prize appear without
  // a new mount.
  await act(async () => Lib.Member.set({ id: 2, player_id: 22, redemption_count: 1 }));
  await act(answered);
  screen.getByText('Hourly Prize');
});

test('popular prizes replace an empty collection, and each opens its page', async () => {
  const goto = jest.spyOn(Lib.Router, 'goto').mockReset();
  const card = { id: 7, name: 'Corner Bean', prize_type: 'Giftcard' } as const;
  // Gear comes back empty, so the gift card moves up to the first cell of the grid.
  jest
    .spyOn(Lib.Prize, 'scoped')
    .mockImplementation(async (query) =>
      'scope' in query && query.scope === 'gear' ? [] : [card],
    );
  // An empty answer, not a failed one, starts the loading of the popular prizes.
  servers.answer('GET /api/v1/prize_collections/onboarding_android', { prizes: [] });
  await showScreen(<PrizeCollectionView />);
  await act(answered);
  fireEvent.press(screen.getByTestId('Prize 0'));
  expect(goto).toHaveBeenCalledWith('giftCardSelection', { card });
});

test('an unreleased version for iPhones shows no offers and no games', async () => {
  // The first pass runs as a released version. It proves that the tiles can show with this data,
  // so the empty second pass is due to the flag.
  const release = jest.spyOn(Lib.Feature, 'iosPrerelease').mockReturnValue(false);
  Lib.Member.set({ ...Lib.Member.current, redemption_count: 1 });
  const keys = ['welcome', 'my_apps', 'new_apps', 'first_game', 'fist_bumps', 'hourly_prize'];
  const showTiles = async () => {
    await showScreen(<TileList tiles={keys} source="Test" />);
    await act(answered);
  };
  await showTiles();
  screen.getByText('Play games & earn rewards');
  screen.getByText('Hourly Prize');

  screen.unmount();
  release.mockReturnValue(true);
  await showTiles();
  // The pattern matches a text of at least one character, so not even a title may remain.
  expect(screen.queryAllByText(/./)).toEqual([]);
  // The later test would otherwise still run as a prerelease.
  release.mockRestore();
});

test('after a return to the app, mixed prizes stay in their places', async () => {
  // Each load gives the prizes new random points, so an order that followed the points again would
  // most likely differ.
  const load = async () => [...'abcdefgh'].map((name, id) => ({ id, name, points: Math.random() }));
  jest.spyOn(Lib.Prize, 'scoped').mockImplementation(load);
  await showScreen(<PrizeCollectionView scope="gear" limit={8} />);
  await act(answered);
  const names = () => screen.getAllByTestId(/^Prize/).map(({ props }) => props['aria-label']);
  const before = names();
  // The names must keep their order even if the return to the app loads the prizes again.
  await act(async () => Trigger.fire('App.resume'));
  await act(answered);
  expect(names()).toEqual(before);
});
