import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { press } from '../../test/press';
import { servers } from '../../test/servers';
import { answered } from '../../test/services';
import { Lib } from '../lib/Lib';
import { AuthorizationModal } from './AuthorizationModal';

const reverify = 'POST /api/v3/phone_numbers/reverify';

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  Lib.JWT.remove();
  Lib.Member.current.phone_verification_status = 'verified';
});

test.each([
  ['a wrong code', { meta: { success: false, errors: ['Wrong code'] } }, 200, 'Wrong code'],
  ['a failure', { error: 'Oh' }, 500, 'Please check your connection and try again.'],
  ['no verdict', { meta: { errors: [] } }, 200, 'We were unable to verify your account.'],
])('%s opens nothing', async (_case, body, status, text) => {
  const onClose = jest.fn();
  render(<AuthorizationModal onClose={onClose} />);
  await press('I have a code.');
  await userEvent.type(screen.getByLabelText('Security Code'), '12345');
  await press('Confirm Code');
  expect(screen.getByText('Security code must be at least 6 digits')).toBeOnTheScreen();

  servers.answer(reverify, body, status);
  await userEvent.type(screen.getByLabelText('Security Code'), '6');
  await press('Confirm Code');
  expect(screen.getByText(text)).toBeOnTheScreen();
  expect(Lib.JWT.isAuthorized()).toBe(false);
  expect(onClose).not.toHaveBeenCalled();
});

test('the right code opens the account and closes the card', async () => {
  const onClose = jest.fn();
  render(<AuthorizationModal onClose={onClose} />);
  await press('Send Code');
  screen.getByText('Please check your connection and try again.');
  servers.answer('POST /api/v3/phone_numbers/send_verification_code', { success: true });
  await press('Send Code');
  screen.getByText(/We've texted a code/);
  servers.answer(reverify, { meta: { success: true, jwt: 'fresh' } });
  await userEvent.type(screen.getByLabelText('Security Code'), '123456');
  await press('Confirm Code');
  expect(Lib.JWT.isAuthorized()).toBe(true);
  expect(Lib.JWT.val).toBe('fresh');
  expect(onClose).toHaveBeenCalled();
});

test('a late response after the card has closed does not close another card', async () => {
  const close = jest.spyOn(Lib.Modals, 'close').mockClear();
  servers.answer(reverify, { meta: { success: true, jwt: 'fresh' } });
  const { unmount } = render(<AuthorizationModal />);
  await press('I have a code.');
  await userEvent.type(screen.getByLabelText('Security Code'), '123456');
  fireEvent.press(screen.getByText('Confirm Code'));
  unmount();
  await answered();
  expect(Lib.JWT.isAuthorized()).toBe(true);
  expect(close).not.toHaveBeenCalled();
});

test('without a number, no code can be sent again', async () => {
  Lib.Member.current.phone_verification_status = 'no_phone_number';
  render(<AuthorizationModal />);
  await press('I have a code to enter');
  await press("I didn't receive a code");
  await press('Resend Code');
  expect(screen.getByText('must be at least 10 digits')).toBeOnTheScreen();
});

test('the help for a missing code does not open another modal', async () => {
  Lib.Member.current.phone_verification_status = 'unverified_phone_number';
  servers.answer('GET /api/v3/member/pii.json', { phone_number: '2061234567' });
  const open = jest.spyOn(Lib.Modals, 'component');
  render(<AuthorizationModal />);
  await act(answered);
  await press("I didn't receive a code");
  await press('Re-enter Phone Number');
  expect(screen.getByDisplayValue('(206) 123-4567')).toBeOnTheScreen();
  expect(open).not.toHaveBeenCalled();
});
