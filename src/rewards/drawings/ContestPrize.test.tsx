import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { act, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { ContestPrize } from './ContestPrize';

const specials = 'GET /contests/get_specials';
const entry = 'GET /contests/create_entry';
const jersey = {
  id: 7,
  name: 'Signed Jersey',
  entry_type: 'by_pay',
  entry_points: 500,
  entry_count: 1,
  call_to_action: 'Enter',
  end_at: new Date(2026, 2, 22, 0, 5).toISOString(),
};

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 2, 21) });
  Lib.Build.init();
  Lib.Member.set({ id: 1, player_id: 11, points: 500, features: [] });
  Trigger.fire('Member.replaced');
  replaceServices({
    Event: { track: jest.fn() },
    Modals: {
      alert: jest.fn(),
      component: jest.fn(),
      confirm: (_text: string, _title: string, yes: () => void) => yes(),
    },
  });
  servers.answer(entry, { message: 'You have been entered to win!' });
});

async function show() {
  await showScreen(<ContestPrize prize={jersey} />);
  await act(answered);
}

test('the last points are enough for an entry, which shows as soon as the server has counted it', async () => {
  servers.answer(specials, [jersey]);
  await show();
  expect(screen.getByText('@ 12:05 AM')).toBeVisible();
  await press('Enter');
  expect(Lib.Member.current.points).toBe(0);
  servers.answer(specials, [{ ...jersey, entry_count: 2 }]);
  await act(() => jest.advanceTimersByTimeAsync(2100));
  expect(screen.getByText('2')).toBeVisible();
});

test('entries that the member has earned on another screen show at the return', async () => {
  servers.answer(specials, [jersey]);
  const Tab = createBottomTabNavigator();
  await showScreen(
    <Tab.Navigator screenOptions={{ headerShown: false }}>
      <Tab.Screen name="Specials">{() => <ContestPrize prize={jersey} />}</Tab.Screen>
      <Tab.Screen name="Surveys">{() => null}</Tab.Screen>
    </Tab.Navigator>,
  );
  await press('Surveys');
  servers.answer(specials, [{ ...jersey, entry_count: 2 }]);
  await press('Specials');
  expect(screen.getByText('2')).toBeVisible();
});

test('the entry costs the price on the screen, not the one in the link', async () => {
  servers.answer(specials, [{ ...jersey, entry_points: 501 }]);
  await show();
  await press('Enter');
  expect(Lib.Modals.alert).toHaveBeenCalledWith(expect.any(String), 'Not enough points.');
  expect(servers.received(entry)).toEqual([]);
});

test.each([
  ['has ended', [], 200, false],
  ['cannot be had anew', [], 500, true],
])('a drawing that %s', async (_case, body, status, isShown) => {
  servers.answer(specials, body, status);
  await show();
  expect(screen.queryByText('Signed Jersey') !== null).toBe(isShown);
});

test('a drawing disappears after its end, even if the server still lists it', async () => {
  servers.answer(specials, [jersey]);
  await show();
  screen.getByText('Enter');
  jest.setSystemTime(new Date(2026, 2, 22, 0, 6));
  await act(async () => Trigger.fire('Points.earned'));
  expect(screen.queryByText('Enter')).toBeNull();
});
