import { act, screen } from '@testing-library/react-native';
import type { ReactTestRendererNode } from 'react-test-renderer';
import { servers } from '../../test/servers';
import { answered } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { builtTiles } from '../app/navigation/TileRegistry';
import { dispatch } from '../lib/actions';
import { Lib } from '../lib/Lib';
import { InstalledAppModel } from '../lib/records/InstalledAppModel';
import { Store } from '../lib/Store';
import { serverData } from '../lib/server/useServerData';
import { Trigger } from '../lib/Trigger';
import { daysAgo } from '../lib/time/daysAgo';
import { offerwall } from '../platform/offerwall';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { TileList } from '../ui/tiles/TileList';

const card = { id: 1, name: 'Corner Bean', amount: 5, redemption: { id: 1 } };
const order = {
  id: 1,
  prize_type: 'Giftcard',
  status_cd: 1,
  friendly_status: { status: 'On its way' },
  created_at: new Date().toISOString(),
  data: card,
};
const reward = { id: 1, points: 50, notes: 'Fist Bump', date: '2026-03-22' };
const bonuses = [
  { bonus_type: 'goal', daily_cap: 1, available: true, title: 'Reach level 2' },
  { bonus_type: 'usage', daily_cap: 5, available: true, title: 'Play 5 minutes' },
];
const offer = {
  id: 1,
  display_title: 'Gem Canyon',
  rewarded: true,
  campaign_type: 'goal',
  app: { android_package_name: 'com.example.gem' },
};
const battle = { id: 1, date: '2026-03-22', series: { title: 'Gem Canyon Showdown' } };

const choice = { id: 1, text: 'Yes', question: { id: 1, text: 'Do you own a pet?' } };

const good = {
  'GET /api/v1/giftcards/unclaimed.json': [card],
  'GET /api/v1/giftcards/claimed.json': [],
  'GET /api/v2/gift_cards': [{ ...card, cards: [{ price: 5, points: 45_000 }] }],
  'GET /api/v3/redemptions.json': [order],
  'GET /available_surveys/11': { message: 'There are some' },
  'GET /bonuses/available.json': [{ id: 1, reward_title: 'Rush Hour' }],
  'GET /content.json': [{ id: 1, template: 'news', title: 'Word of the day', image: 'http://a/b' }],
  'GET /feed_question/11': [choice],
  'GET /member/daily_points_history.json': { [daysAgo(0)]: 100, [daysAgo(1)]: 5000 },
  'GET /member/reward_history.json': [reward],
  'GET /messages.json': { messages: [{ id: 1, title: 'Welcome' }] },
  'GET /programs//tiles/redemptions.json': [{ name: 'Sam', prize: card }],
  'GET /programs//tiles/winners': [{ name: 'Sam', prize: card }],
  'GET /subscriptions': [{ id: 1, key_type: 'player', key: 'evan', name: 'Evan Griffin' }],
  'GET /v1/battle/battles': [battle],
  'GET /v1/battle/entries/player.json': [{ id: 1, battle }],
  'GET /v1/battle/entries/winners.json': [{ id: 1, battle }],
  'GET /v1/battle/series': [{ id: 1, title: 'Gem Canyon Showdown', hours: ['9am'] }],
  'GET /v2/offer_challenges.json': { offer_challenges: [{ guid: 'a', challenge_title: 'Play' }] },
  'GET /v2/offers.json': { result: [offer] },
};

/** Responses outside a season: there is no game and no table yet. */
const league = {
  'GET /v1/sports_data/current_game': { home_sports_team: {}, away_sports_team: {} },
  'GET /v1/sports_data/standings': { conferences: [{ name: 'NFC' }] },
};

/** Tiles that stay empty for the member and edition of this test. All others must show something. */
const forOthers = [
  'ad_carousel',
  'comeback_points',
  'featured_prize',
  'featured_prize_2',
  'first_game',
  'gift_card_promo',
  'onboarding_challenge',
  'onboarding_elite',
  'onboarding_reviews',
  'onboarding_steps',
  'ratings_carousel',
  'welcome',
];
const isHidden = (key: string) =>
  forOthers.includes(key) ||
  builtTiles[key as keyof typeof builtTiles].load() === HomeFeedEmptyTile;

const troubles: [string, (route: string) => void][] = [
  ['an error body', (route) => servers.answer(route, { error: 'Later' })],
  ['null', (route) => servers.answer(route, null)],
  ['a failure', (route) => servers.answer(route, [], 500)],
  ['silence', (route) => servers.silence(route)],
];

/** Requests everything again, as after a return to the app. */
async function renew() {
  await act(async () => {
    serverData.invalidateQueries();
    Trigger.fire('App.resume');
    Trigger.fire('HomeRoom.focused');
    Trigger.fire('ProfileRoom.focused');
  });
  await act(answered);
}

async function showTile(key: string) {
  await showScreen(<TileList tiles={[key]} source="HomeRoom" />);
  await act(answered);
}

/** Returns all texts and the addresses of all pictures. */
const textsIn = (node: ReactTestRendererNode): string[] =>
  typeof node === 'string'
    ? [node]
    : [node.props.source?.uri ?? [], (node.children ?? []).flatMap(textsIn)].flat();
const shown = () => [screen.toJSON() ?? []].flat().flatMap(textsIn).join(' | ');

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Lib.AdTracking, 'adId').mockReturnValue('id');
  jest.replaceProperty(offerwall, 'isIncluded', true);
  Lib.Program.current = { slug: 'gridiron-universal' };
  Lib.JWT.setAuthorizedStatus({ id: 1 });
  Lib.Member.set({
    id: 1,
    player_id: 11,
    sports_team: 'bears',
    points: 100,
    phone_verification_status: 'unverified_phone_number',
    xp: 100_000,
    features: [{ slug: 'onboarding_challenge' }],
  });
  jest.spyOn(Lib.AppUsage, 'needPermission').mockResolvedValue(true);
  const [removed, ...installedApps] = [1, 2, 3, 4].map(
    (id) =>
      new InstalledAppModel({
        id,
        offer_id: id,
        offer: { ...offer, id },
        bonuses: bonuses.map((bonus, index) => ({ ...bonus, offer_bonus_id: 10 * id + index })),
        has_postback: true,
        campaign_type: 'goal',
      }),
  );
  Lib.Orbexa.Network.installedApps = installedApps;
  Lib.Orbexa.Network.inactiveApps = removed ? [removed] : [];
  dispatch({ type: 'Orbexa:InstalledApps:Set', installedApps });
  Store.set('inProgressAppInstalls', [
    { ad: { ...offer, id: 9 }, insertedTime: Date.now() / 1000 },
  ]);
  const activityGroupChallenges = [{ id: 1, title: 'Play a game' }];
  dispatch({ type: 'Orbexa:ActivityGroupChallenges:set', activityGroupChallenges });
  Lib.Bonus.set({ id: 1, reward_title: 'Rush Hour' });
});

test.each(Object.keys(builtTiles))(
  '%s keeps its content when later responses are unusable',
  async (key) => {
    for (const [route, body] of Object.entries({ ...good, ...league })) servers.answer(route, body);
    await showTile(key);
    const before = shown();
    expect([key, before === '']).toEqual([key, isHidden(key)]);
    expect(before).not.toContain('did not load');

    for (const [trouble, spoil] of troubles) {
      Object.keys(good).map(spoil);
      await renew();
      expect([trouble, shown()]).toEqual([trouble, before]);
    }

    // Closes the tile while its requests are still under way.
    serverData.invalidateQueries();
    screen.unmount();
    await act(answered);

    for (const [, spoil] of troubles) {
      serverData.clear();
      Object.keys(good).map(spoil);
      await showTile(key);
      screen.unmount();
    }
  },
);

test.each([
  [
    'activity_groups',
    'GET /v3/offer_challenges_unlimited',
    { group_name: 'unlimited', challenges: [] },
    { group_name: 'unlimited', challenges: [{ guid: 'a', title: 'Play' }] },
    'Get your next reward faster!',
  ],
  ['surveys_question', 'GET /feed_question/11', { status: 204 }, [choice], 'Do you own a pet?'],
])('%s shows later data at the next return', async (key, route, none, some, text) => {
  jest.spyOn(Lib.Member, 'isOnboarding').mockReturnValue(false);
  servers.answer(route, none);
  await showTile(key);
  expect(shown()).not.toContain(text);
  servers.answer(route, some);
  await act(async () => Trigger.fire('App.resume'));
  await act(answered);
  expect(shown()).toContain(text);
});
