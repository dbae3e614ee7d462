import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { press } from '../../test/press';
import { servers } from '../../test/servers';
import { answered } from '../../test/services';
import { Lib } from '../lib/Lib';
import { ResetPasswordForm } from './ResetPasswordForm';
import { Signup } from './Signup';

const signup = 'POST /login/email_signup';

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  Lib.Build.init();
  jest.spyOn(Lib.Modals, 'alert').mockReturnValue();
  jest.spyOn(Lib.Router, 'goto').mockReturnValue(undefined as never);
  jest.spyOn(Lib.Router, 'back').mockReturnValue();
  jest.spyOn(Lib.Router, 'getCurrentRoute').mockReturnValue('signup');
});

test('after a failed sign-up, the typed text stays for another try', async () => {
  render(<Signup />);
  await press('Sign Up with Email');
  expect(screen.getByText('Email Address required')).toBeOnTheScreen();
  await userEvent.type(screen.getByLabelText('Email Address'), 'anna@example.com');
  await press('Sign Up with Email');
  expect(screen.getByText('Password required')).toBeOnTheScreen();
  expect(servers.received(signup)).toHaveLength(0);

  await userEvent.type(screen.getByLabelText('Password'), 'secret');
  await press('Sign Up with Email');
  expect(Lib.Modals.alert).toHaveBeenLastCalledWith('server error', 'Problem signing up');

  servers.answer(signup, { id: 7, player_id: 77 });
  await press('Sign Up with Email');
  expect(servers.received(signup).at(-1)?.params.player).toEqual({
    first_name: '',
    last_name: '',
    email: 'anna@example.com',
    password: 'secret',
    gender: '',
  });
  expect(Lib.Member.current.id).toBe(7);
  expect(Lib.Router.back).toHaveBeenCalledTimes(1);
});

test('a link can be checked again after an outage, and an invalid one leads to the login', async () => {
  render(<ResetPasswordForm token="abc" />);
  await act(answered);
  servers.answer('POST /reset_password/find', { message: 'Invalid token' });
  await press('Try Again');
  await press('Start Over');
  expect(Lib.Router.goto).toHaveBeenCalledWith('signin');
});

test('a refused password can be replaced until the server accepts one', async () => {
  servers.answer('POST /reset_password/find', { player: { id: 1 } });
  const reset = 'POST /reset_password/reset';
  servers.answer(reset, { errors: 'Too short' });
  render(<ResetPasswordForm token="abc" />);
  await act(answered);
  await userEvent.type(screen.getByLabelText('New Password'), 'x');
  await press('Reset Password');
  expect(Lib.Modals.alert).toHaveBeenCalledWith('Too short');
  expect(Lib.Router.goto).not.toHaveBeenCalled();

  servers.answer(reset, { status: 'success', message: 'Changed' });
  fireEvent.press(screen.getByText('Reset Password'));
  await press('Reset Password');
  expect(Lib.Router.goto).toHaveBeenCalledWith('signin');
  expect(servers.received(reset)).toHaveLength(2);
});
