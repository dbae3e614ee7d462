import { act, fireEvent, screen } from '@testing-library/react-native';
import { press } from '../../../../test/press';
import { servers } from '../../../../test/servers';
import { showScreen } from '../../../../test/showScreen';
import { Theme } from '../../../account/Theme';
import { handles } from '../../../lib/handles';
import { Lib } from '../../../lib/Lib';
import { Trigger } from '../../../lib/Trigger';
import { Onboarding2Layout } from './Onboarding2Layout';

const anna = { id: 1, player_id: 11, points: 9000, features: [], redemption_count: 0 };
const app = { step_count: 2, campaign_type: 'ongoing_usage' };
const books = { id: 7, name: 'Books', cards: [{ price: 5, earn_points: 45_000 }] };
const pizza = { id: 8, name: 'Pizza', earn_points: 90_000 };
let goto: jest.SpyInstance;

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  Lib.Program.current = { slug: 'gleam-play' };
  Theme.set();
  Trigger.reset();
  Lib.Event.tracked = {};
  Lib.Prize.current = { ...pizza };
  Lib.Redemption.giveUp(true);
  Lib.Member.current = { ...anna };
  servers.answer('GET /api/v3/member/pii.json', { first_name: 'Anna' });
  servers.answer('GET /api/v2/gift_cards', [books]);
  goto = jest.spyOn(Lib.Router, 'goto').mockReset();
});

function useApps(count: number) {
  const apps = Array.from({ length: count }, (_, index) => ({ ...app, id: index + 1 }));
  Object.assign(Lib.Orbexa.Network, { installedApps: apps });
}

test('a member who can have no gear chooses a gift card to save for, then plays', async () => {
  servers.answer('POST /member/update.json', { status: 'success' });
  Lib.Prize.reset();
  await showScreen(<Onboarding2Layout />);
  await act(() => jest.advanceTimersByTimeAsync(0));
  screen.getByText('What reward do you want?');
  fireEvent.press(screen.getByRole('radio', { name: 'Books' }));
  await act(() => jest.advanceTimersByTimeAsync(0));
  screen.getByText('Which game do you want to play first?');
  expect(Lib.Prize.chosen()).toMatchObject({ id: 7, price: 5 });
});

test('events about the member do not delete typed text', async () => {
  useApps(2);
  await showScreen(<Onboarding2Layout />);
  fireEvent.changeText(screen.getByLabelText('City'), 'Tacoma');
  for (const event of ['App.resume', 'Member.loaded', 'AppUsage.added'] as const) {
    await act(async () => Trigger.fire(event));
  }
  expect(screen.getByDisplayValue('Tacoma')).toBeTruthy();

  useApps(3);
  await act(async () => Trigger.fire('sticker_order_complete'));
  expect(screen.getByText('Just 2 more until your free gift card!')).toBeTruthy();
});

test.each([
  ['nothing', {}, {}, 1],
  ['a prize', { id: 7 }, {}, 0],
  ['a prize that is still loading', null, { prize_id: 7 }, 0],
])(
  'a member who skips and has chosen %s goes home like any other',
  async (_case, prize, member, asked) => {
    const card = 'GET /api/v2/gift_cards/75028.json';
    Lib.Prize.current = prize;
    Object.assign(Lib.Member.current, member);
    goto.mockImplementation(() => expect(handles.onboarding).toBeUndefined());
    useApps(2);
    await showScreen(<Onboarding2Layout />);
    expect(handles.onboarding).toBeDefined();
    await press('SKIP ALL THESE AWESOME BONUSES');
    expect(goto).toHaveBeenCalledWith('home');
    expect(servers.received(card)).toHaveLength(asked);
  },
);

test.each([
  ['in the flow ends it', false, 'Game Time', []],
  ['after the flow is confirmed like any other', true, undefined, ['redemption/confirm']],
])('a free card that is ordered %s', async (_case, isLeft, heading, routes) => {
  servers.answer('POST /api/v3/redemptions', { id: 900 });
  useApps(5);
  Lib.Event.tracked = { sticker_order_complete: 1 };
  await showScreen(<Onboarding2Layout />);
  await act(() => jest.advanceTimersByTimeAsync(0));
  fireEvent.press(screen.getByRole('radio', { name: 'Books' }));
  await act(() => jest.advanceTimersByTimeAsync(0));
  const order = Lib.Redemption.processing;
  expect(order).toMatchObject({ points: 45_000, discount: 36_000 });
  expect(Lib.Prize.chosen()).toMatchObject(pizza);

  if (isLeft) screen.unmount();
  goto.mockClear();
  await act(async () => {
    if (order) await Lib.Redemption.save(order);
  });
  if (heading) expect(screen.getByText(heading)).toBeTruthy();
  expect(goto.mock.calls.map(([route]) => route)).toEqual(routes);
});
