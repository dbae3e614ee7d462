import { act, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { Points } from './Points';

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Config.cache({ point_values: { daily_goal: 5000 } });
  replaceServices({ Event: { track: jest.fn() } });
  Trigger.fire('Member.replaced');
});

const openTab = () => screen.getByRole('tab', { selected: true });

test.each([
  ['daily POINTS', 'Daily Points', ['SATURDAY, FEB 28TH', '5,200/5k']],
  ['nonsense', 'Recent Points', ['SUNDAY, MAR 1ST', 'Trivia', '+1,500']],
])('the page "%s" opens %s', async (page, name, texts) => {
  servers.answer('GET /member/daily_points_history.json', { '2026-02-28': '5200' });
  servers.answer('GET /member/reward_history.json', [
    { date: '2026-03-01', notes: 'Trivia', points: 1500 },
  ]);
  await Lib.DailyBonus.init();
  await showScreen(<Points page={page} />);
  await act(answered);
  expect(openTab()).toHaveTextContent(name);
  for (const text of texts) expect(screen.getByText(text)).toBeVisible();
});

test('daily points that did not load can be requested again', async () => {
  const path = 'GET /member/daily_points_history.json';
  servers.answer(path, 'oops', 500);
  await Lib.DailyBonus.init();
  await showScreen(<Points page="Daily Points" />);
  expect(screen.getByText('The list of your points did not load.')).toBeVisible();
  servers.answer(path, { '2026-02-28': 5200 });
  await press('Try Again');
  await act(answered);
  expect(screen.getByText('5,200/5k')).toBeVisible();
});

test.each([
  ['no points', [], /Go get'em/],
  ['an error', { error: 'Oops' }, /did not load/],
  ['null', null, /did not load/],
])('a history whose response is %s', async (_case, body, text) => {
  servers.answer('GET /member/reward_history.json', body);
  await showScreen(<Points />);
  await act(answered);
  expect(screen.getByText(text)).toBeVisible();
});
