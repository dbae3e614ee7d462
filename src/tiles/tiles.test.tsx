import { act, screen } from '@testing-library/react-native';
import type { ReactTestRendererNode } from 'react-test-renderer';
import { servers } from '../../test/servers';
import { answered, replaceServices } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { dispatch } from '../lib/actions';
import { daysAgo } from '../lib/days';
import { InstalledAppModel } from '../lib/InstalledAppModel';
import { Lib } from '../lib/Lib';
import { Trigger } from '../lib/Trigger';
import { serverData } from '../lib/useServerData';
import { TileList } from './TileList';
import { tiles } from './tiles';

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
const bonuses = [{ bonus_type: 'goal', daily_cap: 1, available: true, title: 'Reach level 2' }];
const offer = { id: 1, display_title: 'Gem Canyon', rewarded: true };

const good = {
  'GET /api/v1/giftcards/unclaimed.json': [card],
  'GET /api/v1/giftcards/claimed.json': [],
  'GET /api/v2/gift_cards': [{ ...card, cards: [{ price: 5, points: 45_000 }] }],
  'GET /api/v3/redemptions.json': [order],
  'GET /content.json': [{ id: 1, template: 'news', title: 'Word of the day', image: 'http://a/b' }],
  'GET /member/reward_history.json': [reward],
  'GET /messages.json': { messages: [{ id: 1, title: 'Welcome' }] },
  'GET /programs//tiles/redemptions.json': [{ name: 'Sam', prize: card }],
  'GET /programs//tiles/winners': [{ name: 'Sam', prize: card }],
  'GET /v1/battle/battles': [{ id: 1, series: { title: 'Gem Canyon Showdown' } }],
  'GET /v2/offer_challenges.json': { offer_challenges: [{ guid: 'a', challenge_title: 'Play' }] },
  'GET /v2/offers.json': { result: [offer] },
};

/** What the services to come answer: nothing when the servers do badly. */
let isFine = true;
const later = (reply: unknown) => async () => (isFine ? reply : undefined);
const team = { name: 'Bears', slug: 'bears' };
const services = {
  SportsData: {
    currentGame: later({ home_sports_team: team, away_sports_team: team }),
    getStandings: later({ conferences: [{ divisions: [{ teams: [{ sports_team: team }] }] }] }),
  },
  SportsDataV2: { getTeams: later([{ slug: 'bears', team_name: 'Bears' }]) },
  Subscription: { getSubscriptions: later([{ id: 1, key_type: 'player', fullname: 'Bo' }]) },
  TakeSurveyTile: () => null,
  OMSurveys: () => null,
  Adjoe: {
    start: later(true),
    setProfile() {},
    sendEvent() {},
    canShowOfferwall: later(false),
    requestRewards: later({}),
  },
};

const troubles: [string, (route: string) => void][] = [
  ['an error body', (route) => servers.answer(route, { error: 'Later' })],
  ['null', (route) => servers.answer(route, null)],
  ['a failure', (route) => servers.answer(route, [], 500)],
  ['silence', (route) => servers.silence(route)],
];

/** Everything asks anew, as after some time in another app. */
async function renew() {
  await act(async () => {
    serverData.invalidateQueries();
    Trigger.fire('App.resume');
    Trigger.fire('HomeRoom.focused');
    Trigger.fire('ProfileRoom.focused');
  });
  await act(answered);
}

async function draw(key: string) {
  await showScreen(<TileList tiles={[key]} source="HomeRoom" />);
  await act(answered);
}

const textsIn = (node: ReactTestRendererNode): string[] =>
  typeof node === 'string' ? [node] : (node.children ?? []).flatMap(textsIn);
const shown = () => [screen.toJSON() ?? []].flat().flatMap(textsIn).join(' | ');

beforeEach(() => {
  jest.useFakeTimers();
  replaceServices(services);
  jest.spyOn(Lib.AdTracking, 'adId').mockReturnValue('id');
  Lib.Program.current = { slug: 'gridiron-universal' };
  Lib.JWT.setAuthorizedStatus({ id: 1 });
  Lib.Member.set({ id: 1, player_id: 11, sports_team: 'bears', points: 100 });
  Lib.DailyBonus.daily_points_history = { [daysAgo(0)]: 100, [daysAgo(1)]: 5000 };
  const installedApps = [
    new InstalledAppModel({ id: 1, offer, bonuses, has_postback: true, campaign_type: 'goal' }),
  ];
  Lib.Orbexa.Network.installedApps = installedApps;
  dispatch({ type: 'Orbexa:InstalledApps:Set', installedApps });
});

test.each(Object.keys(tiles))('%s keeps what it shows when servers answer badly', async (key) => {
  isFine = true;
  for (const [route, body] of Object.entries(good)) servers.answer(route, body);
  await draw(key);
  const before = shown();

  isFine = false;
  for (const [trouble, spoil] of troubles) {
    Object.keys(good).map(spoil);
    await renew();
    expect([trouble, shown()]).toEqual([trouble, before]);
  }

  // Closed while it still waits for answers.
  serverData.invalidateQueries();
  screen.unmount();
  await act(answered);

  for (const [, spoil] of troubles) {
    serverData.clear();
    Object.keys(good).map(spoil);
    await draw(key);
    screen.unmount();
  }
});
