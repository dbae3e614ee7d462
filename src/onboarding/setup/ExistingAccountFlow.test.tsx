import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { showScreen } from '../../../test/showScreen';
import { type CheckResult, PhoneNumber } from '../../account/PhoneNumber';
import { Lib } from '../../lib/Lib';
import { ExistingAccountFlow } from './ExistingAccountFlow';

const record = 'GET /api/v2/member/attributes.json';
const connect = 'POST /api/v1/phone_numbers/connect';
const confirm = 'POST /api/v1/phone_numbers/confirm_connect';
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const type = (label: string, text: string) =>
  userEvent.type(screen.getByLabelText(label), text, { skipPress: true });
const goOn = async () => {
  await userEvent.press(screen.getByRole('button', { name: /^Con/ }));
  await wait(1);
};

const open = () => showScreen(<ExistingAccountFlow fromMenu />);

async function askForCode() {
  await open();
  // The phone fills in both fields at once.
  act(() => {
    fireEvent.changeText(screen.getByLabelText('Phone Number'), '2065550123');
    fireEvent.changeText(screen.getByLabelText('Last Name'), 'Dane');
  });
  await goOn();
}

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Member.set({ id: 1 });
  servers.answer('PUT /api/v2/members/pii.json', { status: 'success' });
  servers.answer(record, { id: 1 });
  servers.answer(connect, { success: false }, 422);
  jest.spyOn(Lib.Modals, 'alert').mockReset();
  jest.spyOn(Lib.Router, 'back').mockReset();
});

test('the step ends when the connected account has been loaded', async () => {
  await askForCode();
  servers.answer(confirm, { success: true });
  servers.silence(record);
  await type('Confirmation Code', '123456');
  await goOn();
  await wait(12);
  expect(screen.getByLabelText('ACCOUNT CONNECTED')).toBeOnTheScreen();
  expect(Lib.Router.back).not.toHaveBeenCalled();

  servers.answer(record, { id: 2 });
  await wait(5);
  expect(Lib.Member.current.id).toBe(2);
  await wait(4);
  expect(Lib.Router.back).toHaveBeenCalledTimes(1);
});

test('a connected account is found even if the response was lost', async () => {
  await askForCode();
  servers.answer(record, { id: 2 });
  await type('Confirmation Code', '123456');
  await goOn();
  expect(screen.getByLabelText('ACCOUNT CONNECTED')).toBeOnTheScreen();
});

test.each<[string, unknown, number, string]>([
  ['refuses', { errors: ['No such account.'] }, 200, 'No such account.'],
  ['sends null', 'null', 200, 'This code could not be checked.'],
  ['fails', {}, 500, 'This code could not be checked.'],
])('the code can be entered again when the server %s', async (_case, body, status, message) => {
  await askForCode();
  servers.answer(confirm, body, status);
  await type('Confirmation Code', '1');
  await goOn();
  const isAlert = jest.mocked(Lib.Modals.alert).mock.calls.some(([text]) => text === message);
  expect(isAlert || screen.queryByText(message) !== null).toBe(true);
  await goOn();
  expect(servers.received(confirm)).toHaveLength(2);
});

test('a code that is checked again because the first response is late causes no error', async () => {
  const later = (seconds: number, result: CheckResult) =>
    new Promise<CheckResult>((resolve) => setTimeout(resolve, seconds * 1000, result));
  const check = jest.spyOn(PhoneNumber, 'confirm_connect');
  await askForCode();
  await type('Confirmation Code', '123456');
  check.mockReturnValueOnce(later(13, { success: true }));
  await goOn();
  await wait(10);
  check.mockReturnValueOnce(later(4, { errors: ['No such account.'] }));
  await goOn();
  await wait(2);
  expect(screen.getByLabelText('ACCOUNT CONNECTED')).toBeOnTheScreen();
  await wait(3);
  expect(Lib.Modals.alert).not.toHaveBeenCalled();
});

test('a member without any attempts left is told so, until support gives them new ones', async () => {
  await askForCode();
  servers.answer(confirm, { errors: ['Please contact support.'] });
  const flag = (value: string) => [{ name: 'no_connect_attempts', value }];
  servers.answer(record, { id: 1, feature_flags: flag('true') });
  await type('Confirmation Code', '1');
  await goOn();
  expect(screen.getByRole('button', { name: 'Connection Attempts Exceeded' })).toBeDisabled();
  servers.answer(record, { id: 1, feature_flags: flag('false') });
  await act(async () => void (await Lib.Member.load()));
  expect(screen.getByRole('button', { name: 'Continue' })).toBeEnabled();
});

test('the code is asked for only after the server has received the number', async () => {
  servers.silence(connect);
  await askForCode();
  expect(screen.getByLabelText('Phone Number')).toBeOnTheScreen();
  expect(Lib.Modals.alert).toHaveBeenCalledTimes(1);
  expect(Lib.Member.current).not.toHaveProperty('last_name');
});

test('a known number still has to be sent', async () => {
  const known = { phone_number: '2065550123', last_name: 'Dane' };
  jest.spyOn(Lib.Member, 'fetchPII').mockResolvedValueOnce(known);
  await open();
  expect(screen.queryByText(/We just sent you a text/)).toBeNull();
  await goOn();
  expect(servers.received(connect)[0]?.params).toMatchObject(known);
  expect(screen.getByText(/We just sent you a text/)).toBeOnTheScreen();
});

test('the code waits for pending points, and is not sent if the member leaves meanwhile', async () => {
  const points = 'POST /rewards';
  servers.silence(points);
  Lib.Reward.grant(50, { notes: 'Viewed Message: Hello' });
  await askForCode();
  await type('Confirmation Code', '123456');
  await goOn();
  expect(servers.received(points)).toHaveLength(1);
  expect(servers.received(confirm)).toEqual([]);
  screen.unmount();
  await wait(60);
  expect(servers.received(confirm)).toEqual([]);
});
