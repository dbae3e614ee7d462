/*
 * Walks the phone tile through the member's status changes: form, confirmation, gone, and form
 * again. The status is set directly on Lib.Member, not through the form.
 */
import { act, screen } from '@testing-library/react-native';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import { PhoneVerificationTile } from './PhoneVerificationTile';

const heading = () => screen.queryByRole('heading', { name: 'Enter Your Phone Number' });
/**
 * act lets the renders and effects that follow the change finish before the next assertion.
 */
const setStatus = (phone_verification_status: 'no_phone_number' | 'verified') =>
  act(async () => Lib.Member.set({ id: 1, player_id: 11, phone_verification_status }));

test('the form disappears two seconds after the number was verified, even if that happened elsewhere', async () => {
  jest.useFakeTimers();
  await setStatus('no_phone_number');
  await showScreen(<PhoneVerificationTile />);
  expect(heading()).toBeVisible();

  await setStatus('verified');
  expect(screen.getByText('Confirmed!')).toBeVisible();
  // Slightly more than the tile's 2000 ms, so its timer has fired by then.
  await act(() => jest.advanceTimersByTimeAsync(2100));
  expect(screen.queryByText('Confirmed!')).toBeNull();

  await setStatus('no_phone_number');
  expect(heading()).toBeVisible();
});
