import { act, screen, userEvent } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { showScreen } from '../../../test/showScreen';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { AgePicker } from './AgePicker';

const bonus = 'PUT /api/v1/players/11/onboarding/onboarding_birth_decade_answered';
const save = 'PUT /api/v2/members/pii.json';
const press = (text: string) => userEvent.press(screen.getByText(text));
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Member.current = { id: 1, player_id: 11, points: 20 };
  jest.spyOn(Lib.Modals, 'alert').mockReset();
  jest.spyOn(Lib.Router, 'back').mockReset();
});

test('a decade pays its bonus and shows its years, and the arrow leads back to the decades', async () => {
  servers.answer(bonus, {
    bonus: {
      status: 'granted',
      bonus_name: 'bonus_onboarding_birth_decade_answered',
      total_points: 520,
    },
  });
  servers.answer(save, { status: 'success' });
  const setOnBackButton = jest.fn();
  handles.toolbar = { setOnBackButton } as unknown as typeof handles.toolbar;
  await showScreen(<AgePicker fromMenu />);
  await press("1920's");
  await wait(0);
  expect(Lib.Member.current.points).toBe(520);
  screen.getByText('1929');

  act(() => setOnBackButton.mock.lastCall[0]());
  expect(setOnBackButton).toHaveBeenLastCalledWith();
  await press("1990's");
  await wait(0);
  await press('1990');
  await wait(0);
  expect(servers.received(save)[0]?.params.member).toEqual({
    birth_year: '1990',
    birthday: '1990-01-01',
  });
  expect(Lib.Router.back).toHaveBeenCalledTimes(1);
  delete handles.toolbar;
});

test('a late response to the bonus does not take back points that were earned meanwhile', async () => {
  const name = 'onboarding_birth_decade_answered';
  servers.answer(bonus, {
    bonus: { status: 'granted', bonus_name: `bonus_${name}`, total_points: 520 },
  });
  const earning = Lib.SetupBonus.earn(name);
  Lib.Member.current.points = 3520;
  await earning;
  expect(Lib.Member.current.points).toBe(3520);
});

test('a server that always refuses the decade does not stop the setup', async () => {
  servers.answer(bonus, { error: 'Not now' }, 422);
  await showScreen(<AgePicker />);
  for (let presses = 0; presses < 2; presses++) {
    await press("1980's");
    await wait(0);
  }
  screen.getByText('1980');
});

test('the years appear without the bonus too, but a refusal is shown first', async () => {
  servers.answer(bonus, { error: 'Not now' }, 422);
  await showScreen(<AgePicker />);
  await press("1980's");
  await wait(0);
  expect(Lib.Modals.alert).toHaveBeenCalledWith('Not now', 'Try Again?');

  screen.getByText("1980's");

  const asking = jest.spyOn(Lib.Remote, 'put').mockReturnValue(new Promise(() => {}));
  await press("1980's");
  await press("1970's");
  expect(asking).toHaveBeenCalledTimes(1);
  await wait(3);
  screen.getByText('1980');
});
