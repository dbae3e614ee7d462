import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { Lib } from '../../lib/Lib';
import { AgePickerV2 } from './AgePickerV2';

const save = 'PUT /api/v2/members/pii.json';
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const next = () => screen.queryByRole('button', { name: 'Next' });

/** Turns the wheel until this age is in the middle. */
async function turnTo(age: number) {
  const wheel = screen.getByTestId('Ages');
  fireEvent.scroll(wheel, { nativeEvent: { contentOffset: { x: 0, y: (age - 13) * 100 } } });
  await wait(0.1);
}

test('the age at which the wheel stops by itself can be saved, and so can any other', async () => {
  jest.useFakeTimers({ now: new Date('2026-06-01') });
  servers.answer(save, { status: 'success' });
  jest.spyOn(Lib.Router, 'back').mockReset();
  render(<AgePickerV2 fromMenu />);
  await wait(1);
  expect(next()).toBeNull();
  // Another screen hides the wheel.
  const hidden = { contentOffset: { x: 0, y: 0 }, layoutMeasurement: { width: 0, height: 0 } };
  fireEvent.scroll(screen.getByTestId('Ages'), { nativeEvent: hidden });
  await wait(0.1);
  expect(next()).toBeNull();

  await turnTo(35);
  expect(next()).not.toBeNull();
  // The member turns the wheel back before it has reached the pressed age.
  await userEvent.press(screen.getByRole('radio', { name: '36' }));
  await turnTo(35.6);
  await turnTo(35);
  await userEvent.press(next() as NonNullable<ReturnType<typeof next>>);
  await wait(0);
  expect(servers.received(save)[0]?.params.member).toEqual({
    birth_year: 1991,
    birthday: '1991-01-01',
  });
  expect(Lib.Router.back).toHaveBeenCalledTimes(1);
});
