import { act, fireEvent, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { showScreen } from '../../../test/showScreen';
import { Theme } from '../../account/Theme';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import type { MemberRecord } from '../../lib/records/memberRecords';
import { Trigger } from '../../lib/Trigger';
import type { PrizeRecord } from '../records';
import { RedemptionConfirm } from './RedemptionConfirm';
import { RedemptionFlowV4 } from './RedemptionFlowV4';

const orders = 'POST /api/v3/redemptions';
const needed = 'GET /api/v1/terms_of_use_agreements/needed';
const latest = 'GET /api/v1/terms_of_use_versions/latest';
const agree = 'POST /api/v1/terms_of_use_agreements';
const update = 'PUT /api/v2/members/pii.json';

const anna: MemberRecord = {
  id: 1,
  player_id: 11,
  points: 50_000,
  features: [],
  gender: 'female',
  birth_year: 1990,
  phone_verification_status: 'verified',
};
const coffee = { id: 7, name: 'Coffee', prize_type: 'Giftcard', points: 45_000 } as const;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  Lib.Build.init();
  Theme.set();
  for (const name of ['alert', 'closeAll'] as const) jest.spyOn(Lib.Modals, name).mockReturnValue();
  jest.spyOn(Lib.Router, 'goto').mockReturnValue();
  Lib.Redemption.placed = null;
  servers.answer(needed, { needed: false });
  servers.answer(latest, { id: 3, body: 'Be kind.' });
});

async function openFlow({
  member = {},
  person = {},
  whenPlaced = undefined as (() => void) | undefined,
  prize = coffee as PrizeRecord,
} = {}) {
  const record = { ...anna, ...member };
  servers.answer('GET /api/v2/member/attributes.json', record);
  servers.answer('GET /api/v3/member/pii.json', { first_name: 'Ann', last_name: 'Lee', ...person });
  Lib.Member.set({ ...record });
  Lib.Redemption.start(prize, { whenPlaced });
  await showScreen(<RedemptionFlowV4 />);
  await wait(500);
  await wait(300);
}

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const heading = () => screen.queryByRole('heading')?.props.children;

test.each([
  ['The Final Review', {}],
  ['Confirm Phone Number', { member: { phone_verification_status: undefined } }],
  ['Confirm Last Name', { member: { phone_verification_status: 'duplicate_phone_number' } }],
  ['Tell us a bit about yourself!', { person: { first_name: 'Sports Fan' } }],
  ['Tell us a bit about yourself!', { person: { last_name: '' } }],
  ['The Final Review', { person: { last_name: 'Fan' } }],
  ['The Final Review', { person: { last_name: '' }, member: { redemption_count: 1 } }],
])('the flow starts with "%s" for %j', async (title, who) => {
  await openFlow(who);
  expect(heading()).toBe(title);
});

test('the order gets the new names after the server has saved them', async () => {
  await openFlow({ person: { first_name: 'Gamer', last_name: '' } });
  fireEvent.changeText(screen.getByLabelText('FIRST NAME'), 'Ada');
  expect(screen.queryByText('Save & Continue')).toBeNull();
  fireEvent.changeText(screen.getByLabelText('LAST NAME'), 'Byron');

  servers.answer(update, { error: 'Name is taken' }, 422);
  await press('Save & Continue');
  expect(Lib.Modals.alert).toHaveBeenLastCalledWith('Name is taken', 'Try Again?');
  servers.answer(update, { status: 'success' });
  await press('Save & Continue');
  await wait(300);

  servers.answer(orders, { id: 900 });
  await press('Request Gift Card');
  expect(servers.received(orders)[0]?.params.redemption).toMatchObject({
    first_name: 'Ada',
    last_name: 'Byron',
    points: 45_000,
  });
});

test('the flow retries until it has usable responses', async () => {
  servers.answer(needed, null);
  await openFlow();
  servers.answer(needed, { needed: false }, 500);
  await wait(5000);
  servers.silence(needed);
  await wait(5000);
  expect(heading()).toBeUndefined();
  screen.getByText('Your order did not load.');
  await press('Try Again');
  screen.getByLabelText('Loading');

  servers.answer(needed, { needed: true });
  servers.answer(latest, { id: 3, error: 'Not now' });
  await wait(5500);
  expect(heading()).toBe('Terms & Conditions');
  await wait(0);
  expect(screen.getByText('The text did not load.')).toBeOnTheScreen();
  servers.answer(latest, { id: 3, body: 'Be kind.' });
  await wait(30_000);
  expect(screen.getByText('Be kind.')).toBeOnTheScreen();
});

test.each([
  ['short terms', 200, 0],
  ['long terms, at their end', 900, 580],
])('members agree to %s', async (_case, height, end) => {
  servers.answer(needed, { needed: true });
  await openFlow();
  const terms = screen.getByText('Be kind.');
  fireEvent(terms, 'layout', { nativeEvent: { layout: { height: 300 } } });
  fireEvent(terms, 'contentSizeChange', 300, height);
  if (end) {
    fireEvent.scroll(terms, { nativeEvent: { contentOffset: { y: end - 1 } } });
    expect(screen.queryByRole('checkbox')).toBeNull();
    fireEvent.scroll(terms, { nativeEvent: { contentOffset: { y: end } } });
  }
  fireEvent.press(screen.getByRole('checkbox'));

  servers.answer(agree, { error: 'These are old' });
  await press('I Agree To These Terms');
  expect(Lib.Modals.alert).toHaveBeenLastCalledWith('These are old', 'Error');
  servers.answer(agree, { id: 1 });
  await press('I Agree To These Terms');
  expect(heading()).toBe('The Final Review');
  expect(servers.received(agree)[1]?.params.terms_of_use_agreement).toEqual({
    terms_of_use_version_id: 3,
    player_id: 11,
  });
});

test('the screen that started an order decides what happens after it', async () => {
  const whenPlaced = jest.fn();
  await openFlow({ whenPlaced });
  servers.answer(orders, { id: 900 });
  await press('Request Gift Card');
  expect(whenPlaced).toHaveBeenCalledTimes(1);
  expect(Lib.Router.goto).not.toHaveBeenCalled();
});

test('CHANGE ends the order, and closing the flow keeps an order that was started meanwhile', async () => {
  await openFlow();
  const other = Lib.Redemption.start({ ...coffee, id: 8 });
  screen.unmount();
  expect(await other).toBe(Lib.Redemption.processing);

  await openFlow({ member: { redemption_count: 1 } });
  await press('CHANGE');
  expect(Lib.Redemption.processing).toBeNull();
  expect(Lib.Router.goto).toHaveBeenLastCalledWith('prizes', { page: '' });
});

test('the member can neither leave nor change the prize while the order is being sent', async () => {
  const goHome = jest.spyOn(Lib.Router, 'goHome').mockReturnValue();
  const setOnBackButton = jest.fn();
  handles.toolbar = { setOnBackButton } as never;
  await openFlow();
  expect(setOnBackButton).not.toHaveBeenCalled();
  jest.spyOn(Lib.Redemption, 'save').mockReturnValueOnce(new Promise(() => {}));
  await press('Request Gift Card');
  await press('CHANGE');
  await press('Nah, Keep My Points And Take Me Home');
  setOnBackButton.mock.lastCall?.[0]();
  expect(Lib.Router.goto).not.toHaveBeenCalled();
  expect(goHome).not.toHaveBeenCalled();
  screen.unmount();
  expect(setOnBackButton).toHaveBeenLastCalledWith();
  delete handles.toolbar;
});

const home = {
  address: '1 Main Street',
  city: 'Ash',
  state: 'WA',
  zip: '98101',
  phone_number: '2065551234',
};

test.each([
  ['an address', { address: '' }],
  ['a street', { address: 'P.O. Box 77' }],
  ['a last name', { last_name: '' }],
  ['a phone', { phone_number: '' }],
])('gear is not ordered without %s', async (_case, lack) => {
  const push = jest.spyOn(Lib.Router, 'push').mockReturnValue();
  const member = { redemption_count: 1 };
  const prize = { id: 9, name: 'Cap', prize_type: 'Gear', points: 100 } as const;
  await openFlow({ member, prize, person: { ...home, ...lack } });
  await press('Continue');
  expect(push).toHaveBeenCalledWith('redemption/form', { isIncomplete: true });
  expect(servers.received(orders)).toEqual([]);
  // This is what the form does.
  const whole = { ...home, last_name: 'Lee' };
  servers.answer(orders, { id: 901 });
  Object.assign(Lib.Redemption.processing ?? {}, whole);
  await act(async () => Trigger.fire('Points.earned'));
  await press('Continue');
  expect(servers.received(orders)[0]?.params.redemption).toMatchObject(whole);
});

test('gear is sent to the address that the server reveals after a code', async () => {
  const prize = { id: 9, name: 'Cap', prize_type: 'Gear', points: 100 } as const;
  await openFlow({ prize, person: { status: 'unauthorized' } });
  expect(heading()).toBe('Tell us a bit about yourself!');
  const person = { ...home, first_name: 'Ann', last_name: 'Lee' };
  servers.answer('GET /api/v3/member/pii.json', person);
  await act(async () => Trigger.fire('PhoneNumber.reverified'));
  await wait(300);
  servers.answer(orders, { id: 901 });
  await press('Continue');
  expect(servers.received(orders)[0]?.params.redemption).toMatchObject(person);
});

test('the order gets the phone number that the member has just confirmed', async () => {
  const prize = { id: 9, name: 'Cap', prize_type: 'Gear', points: 100 } as const;
  const member = { phone_verification_status: 'unverified_phone_number' };
  await openFlow({ prize, member, person: { ...home, phone_number: '2065551112' } });
  servers.answer('GET /api/v3/member/pii.json', { ...home, first_name: 'Ann', last_name: 'Lee' });
  const verified = { id: 1, player_id: 11, points: 50_000, phone_verification_status: 'verified' };
  servers.answer('GET /api/v2/member/attributes.json', verified);
  servers.answer('POST /api/v3/phone_numbers/confirm', {
    member: verified,
    meta: { success: true, phone_verification_status: 'verified' },
  });
  fireEvent.changeText(screen.getByLabelText('CONFIRMATION CODE'), '123456');
  await press('Confirm My Account');
  await wait(3000);
  servers.answer(orders, { id: 901 });
  await press('Continue');
  expect(servers.received(orders)[0]?.params.redemption).toMatchObject(home);
});

test('the member pays the price on the screen, and is told about a new one', async () => {
  const catalogue = 'GET /api/v2/gift_cards/7.json';
  await openFlow();
  servers.answer(catalogue, { ...coffee, points: 46_000 });
  await act(async () => Trigger.fire('App.resume'));
  expect(screen.getByText('46,000 points')).toBeVisible();

  servers.answer(catalogue, { ...coffee, points: 47_000 });
  await press('Request Gift Card');
  expect(Lib.Modals.alert).toHaveBeenCalledWith('It costs 47,000 points now.', 'New Price');
  expect(screen.getByText('47,000 points')).toBeVisible();
  expect(servers.received(orders)).toEqual([]);

  await act(async () => Lib.Prize.choose(coffee));
  servers.answer(catalogue, { error: 'Not found' }, 404);
  const confirm = jest.spyOn(Lib.Modals, 'confirm').mockReturnValue();
  await press('Request Gift Card');
  expect(confirm.mock.calls.map(([text]) => text)).toEqual([
    '"Coffee" is not available any more. Please choose another reward.',
  ]);
  expect(Lib.Prize.isChosen()).toBe(false);
  expect(servers.received(orders)).toEqual([]);
});

test('a link to the confirmation confirms nothing', async () => {
  await showScreen(<RedemptionConfirm />);
  expect(screen.queryByText(/DONE/)).toBeNull();
  await press('My Redemptions');
  expect(Lib.Router.goto).toHaveBeenCalledWith('redemptions');
});
