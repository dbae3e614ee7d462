import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { press } from '../../test/press';
import { servers } from '../../test/servers';
import { answered } from '../../test/services';
import { Lib } from '../lib/Lib';
import type { PersonalData } from '../lib/records/memberRecords';
import { Trigger } from '../lib/Trigger';
import { UserSettings } from './UserSettings';
import { UserSettings2 } from './UserSettings2';

const pii = 'GET /api/v3/member/pii.json';
const save = 'PUT /api/v2/members/pii.json';
const anna = {
  first_name: 'Anna',
  last_name: 'Field',
  email: 'anna@example.com',
  address: '1 Main Street',
  city: 'Seattle',
  state: 'WA',
  zip: '98101',
};

async function show(form: React.ReactElement, personal = {}) {
  servers.answer(pii, { ...anna, ...personal });
  render(form);
  await act(answered);
}

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  jest.spyOn(Lib.Modals, 'alert').mockReturnValue();
  Lib.Member.set({ id: 1, player_id: 11, points: 100, features: [] });
});

test('typed text survives a points event and a failed save', async () => {
  await show(<UserSettings />);
  await userEvent.clear(screen.getByLabelText('City'));
  await userEvent.type(screen.getByLabelText('City'), 'Tacoma');
  act(() => Lib.Member.set({ ...Lib.Member.current, points: 200 }));

  await press('Save');
  expect(Lib.Modals.alert).toHaveBeenLastCalledWith(
    'Please check your connection and try again.',
    'Try Again?',
  );
  servers.answer(save, { status: 500 }, 500);
  await press('Save');
  expect(Lib.Modals.alert).toHaveBeenCalledTimes(2);
  servers.answer(save, { error: 'City is invalid' }, 422);
  await press('Save');
  expect(Lib.Modals.alert).toHaveBeenLastCalledWith('City is invalid', 'Try Again?');
  expect(screen.getByDisplayValue('Tacoma')).toBeOnTheScreen();

  servers.answer(save, { status: 'success' });
  await press('Save');
  expect(servers.received(save).at(-1)?.params.member).toEqual({ city: 'Tacoma' });
  expect(screen.getByText('Profile Saved! Return Home')).toBeOnTheScreen();
});

test('text that is typed during the request counts as unsaved', async () => {
  await show(<UserSettings />);
  servers.answer(save, { status: 'success' });
  fireEvent.changeText(screen.getByLabelText('City'), 'Olympia');
  fireEvent.press(screen.getByText('Save'));
  fireEvent.changeText(screen.getByLabelText('City'), 'Tacoma');
  expect(screen.getByText('Saving...')).toBeOnTheScreen();
  await act(answered);
  expect(screen.getByText('Save')).toBeOnTheScreen();
});

test('invalid fields show their errors, and nothing is saved', async () => {
  const onSave = jest.fn();
  await show(<UserSettings formOnly cta="Send it" onSave={onSave} />, {
    first_name: 'Gamer',
    email: 'stridefield-1@kavarirewards.com',
    address: 'General Delivery.',
    zip: '1234',
  });
  await press('Send it');
  for (const text of [
    'First name required',
    'a valid email address is required',
    'General Delivery not allowed',
    '5 digits (- 4 digits optional)',
  ]) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  expect(onSave).not.toHaveBeenCalled();
});

test('an order gets the data, and the name can not be changed after the first prize', async () => {
  Lib.Member.current.redemption_count = 1;
  const onSave = jest.fn();
  await show(<UserSettings2 delivery cta="Save & Continue" onSave={onSave} />);
  await userEvent.type(screen.getByLabelText('FIRST NAME'), 'bella');
  await userEvent.press(screen.getByRole('combobox', { name: 'STATE, WA' }));
  await userEvent.press(screen.getByText('OR'));
  await press('Save & Continue');
  expect(onSave).toHaveBeenCalledWith({ ...anna, state: 'OR' });
  expect(screen.getByText('Save & Continue')).toBeOnTheScreen();
});

test.each([
  ['Anna', 'Field', false, false],
  ['Fan', 'O’Brien', true, true],
  ['J', 'Field', true, false],
  [null, null, true, true],
])(
  'after the first prize the name %p %p can be changed: %p %p',
  async (first_name, last_name, ...free) => {
    Lib.Member.current.redemption_count = 1;
    await show(<UserSettings2 />, { first_name, last_name });
    const fields = ['FIRST NAME', 'LAST NAME'].map((label) => screen.getByLabelText(label));
    expect(fields.map(({ props }) => props.editable !== false)).toEqual(free);
  },
);

test('after the first prize, the name stays locked if the data do not load', async () => {
  Lib.Member.current.redemption_count = 1;
  servers.answer(pii, { error: 'Internal Server Error' }, 500);
  render(<UserSettings2 />);
  await act(answered);
  expect(screen.getByLabelText('FIRST NAME').props.editable).toBe(false);
});

test('data can be loaded again after a failure, and the typed text stays', async () => {
  servers.answer(pii, { error: 'Internal Server Error' }, 500);
  render(<UserSettings />);
  await act(answered);
  fireEvent.changeText(screen.getByLabelText('City'), 'Tacoma');
  servers.answer(pii, { ...anna, zip: 98101 });
  await press('Try again');
  expect(screen.queryByText('Try again')).toBeNull();
  for (const text of ['Anna', 'Tacoma', '98101']) screen.getByDisplayValue(text);
});

test('closed data load as soon as the account is verified', async () => {
  servers.answer(pii, { status: 'unauthorized' });
  render(<UserSettings />);
  await act(answered);
  expect(screen.queryByText('Try again')).toBeNull();
  const open = jest.spyOn(Lib.Modals, 'component').mockReturnValue();
  await press('Verify My Account');
  expect(open).toHaveBeenCalledTimes(1);

  servers.answer(pii, anna);
  act(() => void Lib.JWT.setAuthorizedStatus(anna));
  await act(answered);
  screen.getByDisplayValue('Anna');
  expect(screen.queryByText('Verify My Account')).toBeNull();
});

test('closed data stay hidden after the sign-in was renewed, until the server opens them', async () => {
  await show(<UserSettings />);
  servers.answer(pii, { status: 'unauthorized' });
  act(() => Trigger.fire('App.resume'));
  await act(answered);
  servers.answer(pii, anna);
  act(() => Lib.JWT.set('renewed'));
  expect(screen.queryByDisplayValue('Anna')).toBeNull();
  await act(answered);
  screen.getByDisplayValue('Anna');
});

test('after a merge of accounts, the form shows the data of the other one', async () => {
  Lib.Member.set({ id: 1 });
  servers.answer(pii, { status: 'unauthorized' });
  render(<UserSettings />);
  await act(answered);
  servers.answer(pii, anna);
  act(() => Lib.Member.set({ id: 2 }));
  await act(answered);
  screen.getByDisplayValue('Anna');
});

test('a form that stays open shows the name that an order has saved', async () => {
  await show(<UserSettings2 />, { first_name: 'Gamer', last_name: '' });
  servers.answer(save, { status: 'success' });
  servers.answer(pii, anna);
  await act(async () => void (await Lib.Member.update({ first_name: 'Anna' })));
  screen.getByDisplayValue('Anna');
});

test.each([false, true])(
  'a form that stays open after a save follows changes from another phone (developer: %p)',
  async (isDeveloper) => {
    jest.spyOn(Lib.Member, 'isDeveloper').mockReturnValue(isDeveloper);
    await show(<UserSettings />);
    servers.answer(save, { status: 'success' });
    servers.answer(pii, { ...anna, city: 'Tacoma' });
    fireEvent.changeText(screen.getByLabelText('City'), 'Tacoma');
    await press('Save');
    screen.getByText('Profile Saved! Return Home');
    screen.getByDisplayValue('Tacoma');

    servers.answer(pii, { ...anna, city: 'Olympia' });
    act(() => Trigger.fire('App.resume'));
    await act(answered);
    screen.getByDisplayValue('Olympia');
    fireEvent.changeText(screen.getByLabelText('Zip'), '98501');
    await press('Save');
    expect(servers.received(save).at(-1)?.params.member).toEqual({ zip: '98501' });
  },
);

test('data that were requested before a save do not overwrite it', async () => {
  await show(<UserSettings />);
  const beforeSave = new Promise<PersonalData>((resolve) => setTimeout(resolve, 5000, anna));
  jest.spyOn(Lib.Member, 'fetchPII').mockReturnValueOnce(beforeSave);
  act(() => Trigger.fire('App.resume'));
  servers.answer(save, { status: 'success' });
  servers.answer(pii, { ...anna, city: 'Tacoma' });
  fireEvent.changeText(screen.getByLabelText('City'), 'Tacoma');
  await press('Save');
  await act(() => jest.advanceTimersByTimeAsync(5000));
  screen.getByDisplayValue('Tacoma');
});
