import { act, render, screen, userEvent } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { Lib } from '../../lib/Lib';
import { GenderPicker } from './GenderPicker';

const save = 'PUT /api/v2/members/pii.json';
const choose = (label: string) => userEvent.press(screen.getByRole('radio', { name: label }));
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Member.current = { id: 1, points: 20 };
  jest.spyOn(Lib.Modals, 'alert').mockReset();
  jest.spyOn(Lib.Router, 'back').mockReset();
});

test.each<[string, () => void]>([
  ['refuses', () => servers.answer(save, { error: 'Later' }, 422)],
  ['fails', () => servers.answer(save, {}, 500)],
  ['is not reached', () => servers.silence(save)],
  ['hangs', () => jest.spyOn(Lib.Remote, 'put').mockReturnValueOnce(new Promise(() => {}))],
])('when the server %s, the member sees an error and can answer again', async (_case, spoil) => {
  spoil();
  render(<GenderPicker fromMenu />);
  await choose('Female');
  await wait(12);
  expect(Lib.Modals.alert).toHaveBeenCalledTimes(1);
  expect(Lib.Router.back).not.toHaveBeenCalled();
  expect(Lib.Member.current.gender).toBeUndefined();
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();

  servers.answer(save, { status: 'success' });
  await choose('Male');
  await wait(2);
  expect(servers.received(save).at(-1)?.params.member).toEqual({ gender: 'male' });
  expect(Lib.Member.current).toMatchObject({ gender: 'male', points: 20 });
  expect(Lib.Router.back).toHaveBeenCalledTimes(1);
  expect(Lib.Modals.alert).toHaveBeenCalledTimes(1);
});

test('an answer is saved once, and the setup goes on even if the new record does not load', async () => {
  servers.answer(save, { status: 'success' });
  jest.spyOn(Lib.Member, 'load').mockReturnValueOnce(new Promise(() => {}));
  render(<GenderPicker fromMenu />);
  await choose('Female');
  await choose('Male');
  await wait(12);
  expect(servers.received(save)).toHaveLength(1);
  expect(Lib.Modals.alert).not.toHaveBeenCalled();
  expect(Lib.Router.back).toHaveBeenCalledTimes(1);
});
