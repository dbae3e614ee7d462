import { act, screen } from '@testing-library/react-native';
import { servers } from '../../test/servers';
import { answered, replaceServices } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import type { RouteObject } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { Store } from '../lib/Store';
import { Trigger } from '../lib/Trigger';
import { HomeFeed8View } from './HomeFeed8View';

const popToBottom = jest.fn();
const goHome = jest.fn();
let stack: RouteObject[] = [];

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  stack = [{ name: 'home_feed8' }];
  Lib.Build.init();
  replaceServices({
    Router: {
      popToBottom,
      goHome,
      ready: () => false,
      getNavStack: () => stack,
    },
    Modals: { component: jest.fn(), alert: jest.fn() },
  });
  jest.spyOn(Lib.Mentorix, 'getHomeRoute').mockReturnValue('home_feed8');
  jest.spyOn(Lib.Member, 'isOnboarding').mockReturnValue(true);
});

const show = async () => {
  await showScreen(<HomeFeed8View />);
  await act(answered);
};

test.each([
  ['an offer', true, ['offer_detail']],
  ['an order', false, ['redemption/flow', 'offer_detail']],
  ['a message', false, ['message/default']],
])('returning from an offered app closes %s: %s', async (_case, isLeft, above) => {
  await show();
  stack.push(...above.map((name) => ({ name })));
  await act(async () => Trigger.fire('Offer.launched'));
  await act(async () => Trigger.fire('App.resume'));
  expect(popToBottom).toHaveBeenCalledTimes(isLeft ? 1 : 0);
});

test('returning from another app closes no screen', async () => {
  await show();
  await act(async () => Trigger.fire('Offer.launched'));
  stack.push({ name: 'trivia/game' });
  for (let times = 0; times < 2; times++) await act(async () => Trigger.fire('App.resume'));
  expect(popToBottom).not.toHaveBeenCalled();
});

test('tiles are shown as soon as the server sends their names', async () => {
  Lib.Member.current = { id: 1, features: [] };
  await show();
  expect(screen.queryByTestId('SmartFeed')).toBeNull();
  Lib.Member.current = { id: 1, features: [{ slug: 'onboarding_unheard_of' }] };
  await act(async () => Trigger.fire('Member.loaded'));
  screen.getByTestId('SmartFeed');
});

test('the member goes home when the reloaded record contains the last step', async () => {
  await show();
  expect(goHome).not.toHaveBeenCalled();
  jest.mocked(Lib.Mentorix.getHomeRoute).mockReturnValue('onboarding_completion');
  await act(async () => Trigger.fire('Member.loaded'));
  expect(goHome).toHaveBeenCalledTimes(1);
});

describe('a member who comes from the test app', () => {
  const bonus = 'POST /api/v2/onboarding/test_app_transition';
  const skip = 'POST /api/v2/onboarding/skip_initial_redemption';

  beforeEach(() => {
    Store.set('AppsFlyer.isFromTestApp', true);
  });

  const arrive = async () => {
    await showScreen(<HomeFeed8View />);
    await act(async () => Trigger.fire('AppsFlyer.onDataLoaded'));
    await act(answered);
  };

  test('gets one bonus, even after an outage', async () => {
    jest.spyOn(Lib.Config, 'isFeatureEnabled').mockReturnValue(true);
    const granted = { status: 'granted', bonus_name: 'test_app_transition_bonus' };
    servers.answer(bonus, 'Bad Gateway', 502);
    await arrive();
    servers.answer(bonus, { bonus: { ...granted, points_granted: 10_000 } });
    await act(() => jest.advanceTimersByTimeAsync(120_000));
    expect(servers.received(bonus)).toHaveLength(2);
    const modals = jest.mocked(Lib.Modals.component).mock.calls.map(([{ props }]) => props);
    expect(modals).toEqual([{ bonusPoints: 10_000 }]);
  });

  test('skips the first steps once if there is no bonus', async () => {
    jest.spyOn(Lib.Config, 'isFeatureEnabled').mockReturnValue(false);
    servers.answer(skip, '');
    jest
      .mocked(Lib.Mentorix.getHomeRoute)
      .mockImplementation(() => (servers.received(skip).length ? 'tabs' : 'home_feed8'));
    servers.answer('GET /api/v2/member/attributes.json', { id: 1, guid: 'g', features: [] });
    await arrive();
    expect(goHome).toHaveBeenCalled();
    screen.unmount();
    await show();
    expect(servers.received(skip)).toHaveLength(1);
  });
});
