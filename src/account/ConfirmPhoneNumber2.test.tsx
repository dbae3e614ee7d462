import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { press } from '../../test/press';
import { servers } from '../../test/servers';
import { answered } from '../../test/services';
import { Lib } from '../lib/Lib';
import type { PersonalData, PhoneVerificationStatus } from '../lib/records/memberRecords';
import { ConfirmPhoneNumber2 } from './ConfirmPhoneNumber2';
import { type PhoneForm, type PhoneStatus, phoneFormFor } from './usePhoneVerification';

const member = 'GET /api/v2/member/attributes.json';
const pii = 'GET /api/v3/member/pii.json';
const create = 'POST /api/v1/phone_numbers';
const confirm = 'POST /api/v3/phone_numbers/confirm';
const merge = 'POST /api/v3/phone_numbers/merge';

const callbacks = { onConfirm: jest.fn(), onConfirmMerge: jest.fn(), onFormChange: jest.fn() };

const record = (phone_verification_status: PhoneVerificationStatus) => ({
  id: 1,
  player_id: 11,
  phone_verification_status,
});

async function show(status: PhoneVerificationStatus, personal = {}) {
  servers.answer(member, record(status));
  servers.answer(pii, personal);
  Lib.Member.set(record(status));
  render(<ConfirmPhoneNumber2 {...callbacks} />);
  await act(answered);
}

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  jest.clearAllMocks();
  jest.spyOn(Lib.Modals, 'alert').mockReturnValue();
});

test.each<[PhoneStatus, PhoneForm, PhoneForm, PhoneForm]>([
  // The forms without a number, with one, and while its code is checked.
  ['', 'number', 'code', 'status'],
  ['unverified_phone_number', 'number', 'code', 'status'],
  ['pending_carrier_lookup', 'status', 'status', 'status'],
  ['invalid_carrier', 'number', 'number', 'number'],
  ['failed_verification', 'number', 'number', 'number'],
  ['duplicate_phone_number', 'merge', 'merge', 'merge'],
  ['verified', 'status', 'status', 'status'],
])('the status "%s" leads to the right form', (status, ...forms) => {
  expect([
    phoneFormFor(status, false, false),
    phoneFormFor(status, true, false),
    phoneFormFor(status, true, true),
  ]).toEqual(forms);
});

test('a member gets from no number to a verified one, with a wrong code on the way', async () => {
  await show('no_phone_number', { status: 'unauthorized' });
  expect(callbacks.onFormChange).toHaveBeenLastCalledWith('number');

  await userEvent.type(screen.getByLabelText('YOUR PHONE NUMBER'), '206123');
  await press('Text Me A Confirmation Code');
  expect(screen.getByText('must be at least 10 digits')).toBeOnTheScreen();
  expect(servers.received(create)).toHaveLength(0);

  await userEvent.type(screen.getByLabelText('YOUR PHONE NUMBER'), '4567');
  expect(screen.getByDisplayValue('(206) 123-4567')).toBeOnTheScreen();
  // Deleting a digit does not move the others.
  fireEvent.changeText(screen.getByLabelText('YOUR PHONE NUMBER'), '(206) 13-4567');
  expect(screen.getByDisplayValue('(206) 13-4567')).toBeOnTheScreen();
  fireEvent.changeText(screen.getByLabelText('YOUR PHONE NUMBER'), '(206) 123-4567');
  servers.answer(create, { id: 5 });
  servers.answer(member, record('unverified_phone_number'));
  // Several presses request only one code.
  fireEvent.press(screen.getByText('Text Me A Confirmation Code'));
  fireEvent.press(screen.getByText(/^Text Me A Confirmation Code/));
  await act(answered);
  expect(servers.received(create).map(({ params }) => params)).toEqual([
    expect.objectContaining({ player_id: 11, phone_number: '2061234567', dev: 'false' }),
  ]);
  expect(callbacks.onFormChange).toHaveBeenLastCalledWith('code');

  await press('Confirm My Account');
  expect(screen.getByText('Confirmation code must be at least 6 digits')).toBeOnTheScreen();

  await userEvent.type(screen.getByLabelText('CONFIRMATION CODE'), '111111');
  await press('Confirm My Account');
  expect(screen.getByText('This code could not be checked.')).toBeOnTheScreen();

  servers.answer(confirm, { meta: { success: false, errors: ['Wrong code'] } });
  await press('Confirm My Account');
  expect(Lib.Modals.alert).toHaveBeenCalledWith('Wrong code', 'Not Confirmed');
  expect(callbacks.onConfirm).toHaveBeenLastCalledWith(false);

  callbacks.onConfirm.mockImplementation(() =>
    expect(Lib.Member.current.phone_verification_status).toBe('verified'),
  );
  servers.answer(confirm, { meta: { success: true, phone_verification_status: 'verified' } });
  await userEvent.clear(screen.getByDisplayValue('111111'));
  await userEvent.type(screen.getByLabelText('CONFIRMATION CODE'), '222222');
  await press('Confirm My Account');
  expect(screen.getByText('Confirmed!')).toBeOnTheScreen();
  expect(callbacks.onConfirm).toHaveBeenLastCalledWith(true);
});

test('a number is verified even if the response to the code was lost', async () => {
  await show('unverified_phone_number', { phone_number: '2061234567' });
  await userEvent.type(screen.getByLabelText('CONFIRMATION CODE'), '222222');
  servers.answer(member, record('verified'));
  await press('Confirm My Account');
  expect(screen.getByText('Confirmed!')).toBeOnTheScreen();
  expect(callbacks.onConfirm).toHaveBeenLastCalledWith(true);
});

test('a code can be entered after a restart, with the number to which it was sent', async () => {
  await show('unverified_phone_number', { status: 'unauthorized' });
  await press('I have a code to enter');
  await userEvent.type(screen.getByLabelText('CONFIRMATION CODE'), '222222');
  await press('Confirm My Account');
  expect(Lib.Modals.alert).toHaveBeenCalledWith(expect.any(String), 'No Phone Number');

  await userEvent.type(screen.getByLabelText('YOUR PHONE NUMBER'), '2061234567');
  await press('I have a code to enter');
  servers.answer(confirm, { meta: { success: true, phone_verification_status: 'verified' } });
  await press('Confirm My Account');
  expect(screen.getByText('Confirmed!')).toBeOnTheScreen();
});

test('the code can be entered as soon as the carrier is known', async () => {
  await show('pending_carrier_lookup', { phone_number: '2061234567' });
  expect(screen.getByText(/this may take a few moments/)).toBeOnTheScreen();
  servers.answer(member, record('unverified_phone_number'));
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.getByLabelText('CONFIRMATION CODE')).toBeOnTheScreen();
  const { length } = servers.received(member);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(servers.received(member)).toHaveLength(length);
});

test('a number that is being typed stays when the stored one comes late', async () => {
  let deliver: (data: PersonalData) => void = () => {};
  const stored = new Promise<PersonalData>((resolve) => {
    deliver = resolve;
  });
  jest.spyOn(Lib.Member, 'fetchPII').mockReturnValueOnce(stored);
  await show('unverified_phone_number');
  await userEvent.type(screen.getByLabelText('YOUR PHONE NUMBER'), '425');
  await act(async () => deliver({ phone_number: '2061234567' }));
  expect(screen.getByDisplayValue('425')).toBeOnTheScreen();
});

test('the last name brings back the account that has the number', async () => {
  await show('duplicate_phone_number');
  await press('Merge Accounts');
  expect(screen.getByText('Last name required')).toBeOnTheScreen();

  // The merge goes on even if the name can't be saved first.
  servers.answer('PUT /api/v2/members/pii.json', {}, 500);
  const holder = { ...record('verified'), id: 2 };
  servers.answer(merge, {
    member: holder,
    meta: { success: true, jwt: 'new token', phone_verification_status: 'verified' },
  });
  await userEvent.type(screen.getByLabelText('LAST NAME'), 'Field');
  servers.answer(member, holder);
  // Impatient members press twice.
  fireEvent.press(screen.getByText('Merge Accounts'));
  fireEvent.press(screen.getByText(/^Merge Accounts/));
  await act(answered);
  expect(servers.received(merge).map(({ params }) => params.last_name)).toEqual(['Field']);
  expect(screen.getByText('Confirmed!')).toBeOnTheScreen();
  expect(Lib.Member.current.id).toBe(2);
  expect(Lib.JWT.val).toBe('new token');
  expect(callbacks.onConfirmMerge).toHaveBeenCalledWith(true);
});

test('after a refusal, the member sees the reason and can change the number', async () => {
  await show('unverified_phone_number');
  await userEvent.type(screen.getByLabelText('YOUR PHONE NUMBER'), '2061234567');
  servers.answer(create, { errors: ['Too many codes'] }, 422);
  await press('Text Me A Confirmation Code');
  expect(Lib.Modals.alert).toHaveBeenLastCalledWith('Too many codes', 'No Code Sent');
  servers.silence(create);
  await press('Text Me A Confirmation Code');
  expect(Lib.Modals.alert).toHaveBeenCalledTimes(2);
  screen.getByDisplayValue('(206) 123-4567');

  servers.answer(create, { errors: ['Invalid'] }, 422);
  servers.answer(member, record('invalid_number'));
  await press('Text Me A Confirmation Code');
  screen.getByText(/a phone number which we cannot verify/);
  expect(Lib.Modals.alert).toHaveBeenCalledTimes(2);
});

test('a member whose verification has failed can contact support, who can let them try again', async () => {
  await show('failed_verification');
  screen.getByText('Contact Customer Support');
  servers.answer(member, { id: 1, player_id: 11 });
  await act(async () => void (await Lib.Member.load()));
  screen.getByText('Enter Your Phone Number');
});

test('a phone number that the server sends as a number instead of a text can be confirmed', async () => {
  await show('unverified_phone_number', { phone_number: 2061234567 });
  screen.getByText('Enter Code We Texted');
});
