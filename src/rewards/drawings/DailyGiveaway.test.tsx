import { act, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { DailyGiveaway } from './DailyGiveaway';

const order = 'POST /api/v3/redemptions';
const prizeOfDay = 'GET /programs/gleam-play/prizes/daily.json';
const cap = {
  id: 3,
  title: 'A Cap',
  image: { large: 'https://a/cap.png' },
  points: 90_000,
  award_daily_points: 5000,
  prize_type: 'Sweepstakes',
};

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init({ PROGRAM_ID: 'gleam-play' });
  Lib.Program.current = { slug: 'gleam-play' };
  replaceServices({
    Event: { track: jest.fn() },
    Router: { goto: jest.fn(), forget: jest.fn(), ready: () => false },
    Modals: { alert: jest.fn() },
  });
  servers.answer(prizeOfDay, cap);
  servers.answer('GET /api/v3/member/pii.json', { first_name: 'Anna' });
});

async function show(daily_points: number) {
  Lib.Member.set({ id: 1, player_id: 11, points: 0, daily_points, features: [] });
  await showScreen(<DailyGiveaway />);
  await act(answered);
}

test('members with too few points today are led home', async () => {
  await show(4999);
  await press('Back to Home');
  expect(Lib.Router.goto).toHaveBeenCalledWith('home');
  expect(servers.received(order)).toEqual([]);
});

test('members who reached the daily goal enter once for free, and can retry after a refusal', async () => {
  await show(5000);
  servers.answer(order, { error: 'Closed' });
  await press('Enter Now');
  servers.answer(order, { id: 9 });
  await press('Enter Now');
  expect(screen.getByText('Back to Home')).toBeVisible();
  const sent = servers.received(order).map(({ params }) => params.redemption);
  expect(sent).toMatchObject([{ points: 0 }, { points: 0 }]);
});

test('a return to the app on another day shows the prize of that day', async () => {
  await show(5000);
  servers.answer(prizeOfDay, { ...cap, id: 4, title: 'A Scarf' });
  await act(async () => Trigger.fire('App.resume'));
  await act(answered);
  expect(screen.getByText('A Scarf')).toBeVisible();
});
