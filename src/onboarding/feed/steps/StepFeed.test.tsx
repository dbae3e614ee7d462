import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { press } from '../../../../test/press';
import { servers } from '../../../../test/servers';
import { replaceServices } from '../../../../test/services';
import { showScreen } from '../../../../test/showScreen';
import { Theme } from '../../../account/Theme';
import { Lib } from '../../../lib/Lib';
import { Trigger } from '../../../lib/Trigger';
import { AdTracking } from '../../../lib/tracking/AdTracking';
import type { PrizeRecord } from '../../../rewards/records';

jest.mock('../../../rewards/canDeliverGear', () => ({ canDeliverGear: () => true }));

const card: PrizeRecord = {
  id: 1,
  name: 'Books',
  template: 'giftcard',
  cards: [{ price: 5, earn_points: 9 }],
};
const gear: PrizeRecord = { id: 2, name: 'Cap', template: 'gear', sizes: [{ size: 'One size' }] };
const app = (id: number) => ({
  id,
  campaign_type: 'ongoing_usage',
  app: { android_package_name: `com.app${id}` },
});

const sports = { slug: 'harbor-city-hockey', sports_team_id: 7 };
const games = { slug: 'gleam-play' };

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  Theme.set();
  Object.assign(AdTracking, { _adId: 'ad', _canTrack: true });
  servers.answer('GET /v2/offers.json', { status: 'ok', result: [app(1), app(2)] });
  servers.answer('GET /api/v2/gift_cards', [card, gear]);
  Lib.Prize.current = { ...card, points: 9 };
  Lib.Orbexa.Network.hasLists = true;
  Trigger.fire('OrbexaNetwork.getInstalledApps.complete');
});

const feeds = [
  'onboarding_feed',
  'onboarding_feed_elite',
  'onboarding_feed_elite2',
  'onboarding_feed_elite3',
  'onboarding_feed_elite4',
  'onboarding_feed_elite5',
].flatMap((feed) => [
  { feed, who: 'a new member', program: sports, member: {}, without: '' },
  { feed, who: 'an edition without gear', program: games, member: {}, without: 'gear_chosen' },
  {
    feed,
    who: 'a member who can order no gear',
    program: sports,
    member: { player_fraud_level: 1 },
    without: 'gear_chosen',
  },
  {
    feed,
    who: 'a member with two rewards',
    program: sports,
    member: { redemption_count: 2 },
    without: 'has_ordered_sticker',
  },
]);

test.each(feeds)(
  '$feed: each step can be done by $who',
  async ({ feed, program, member, without }) => {
    Lib.Program.current = program;
    Lib.Member.current = {
      id: 5,
      player_id: 55,
      points: 100,
      account_age: 3,
      phone_verification_status: 'verified',
      ...member,
    };
    const done = new Set(['true']);
    let current = '';
    const check = (name: string) => {
      if (!done.has(name)) current ||= name;
      return done.has(name);
    };
    replaceServices({ CheckPoints: { ...Lib.CheckPoints, check } });
    const arrival = () => act(() => jest.advanceTimersByTimeAsync(1000));

    await showScreen(Lib.Router.renderStringRoute(feed));
    await arrival();
    while (current !== 'false') {
      const task = screen.queryByTestId('Step Task');
      // The step for redeeming has its button above the list, at the reward.
      const buttons = task
        ? within(task).queryAllByRole('button')
        : [screen.queryByText('Redeem Now')];
      expect([current, buttons.filter(Boolean).length > 0]).toEqual([current, true]);
      done.add(current);
      current = '';
      act(() => Trigger.fire('Member.loaded'));
      await arrival();
    }
    expect(done).not.toContain(without);
  },
);

test('a step that did not load can be loaded again', async () => {
  Lib.Program.current = games;
  Lib.Prize.current = null;
  servers.answer('GET /api/v2/gift_cards', { error: 'Later' }, 500);
  await showScreen(Lib.Router.renderStringRoute('onboarding_feed'));
  await act(() => jest.advanceTimersByTimeAsync(1000));

  const [place] = screen.getByTestId('Step Task').children;
  if (typeof place !== 'object') throw new Error('The step shows no component');
  const measure = (height: number) =>
    fireEvent(place, 'layout', { nativeEvent: { layout: { height } } });
  measure(0);
  servers.answer('GET /api/v2/gift_cards', [card]);
  await press('Try Again');
  await act(() => jest.advanceTimersByTimeAsync(1000));
  measure(300);
  expect(screen.getByText('Select Reward')).toBeTruthy();
  expect(screen.queryByText('Try Again')).toBeNull();
});
