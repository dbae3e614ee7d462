/*
 * Drives the delivery form, the review and the `canBeDelivered` rule by what a member types,
 * presses and reads. `beforeEach` installs a member with a mocked router and dialogs, `servers`
 * supplies the responses, and `edit` opens a screen on an order that is being changed. The tests
 * then look at the dialogs and routes that follow, and in places at the draft in
 * `Lib.Redemption.processing`. A response has to be registered before the press that requests it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { canBeDelivered } from '../delivery';
import { RedemptionForm } from './RedemptionForm';
import { RedemptionReview } from './RedemptionReview';

const person = 'GET /api/v3/member/pii.json';
const profile = 'PUT /api/v2/members/pii.json';
/**
 * A complete gear order. Its `id` makes the review label the button 'Update', and the `birth_year`
 * that it lacks is filled in by the form from the member.
 */
const hoodie = {
  id: 5,
  prize: { id: 9 },
  prize_type: 'Gear',
  points: 90_000,
  first_name: 'Anna',
  last_name: 'Field',
  address: '1 Main Street',
  city: 'Seattle',
  state: 'WA',
  zip: '98101',
  phone_number: '2065551234',
} as const;

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  Lib.Member.set({ id: 1, player_id: 11, points: 0, birth_year: 1990, features: [] });
  // `confirm` agrees at once, so a press on the review's button goes straight to saving. The empty
  // previous route makes the form go on to 'redemption/review' instead of back.
  replaceServices({
    Router: {
      goto: jest.fn(),
      getNavStack: () => [],
      getPreviousRoute: () => '',
      forget: jest.fn(),
    },
    Modals: {
      text: jest.fn(),
      alert: jest.fn(),
      confirm: jest.fn((_text, _title, onOk) => onOk()),
    },
  });
});

/**
 * `order` overrides fields of `hoodie`, and the email in `pii` decides whether the form asks for
 * an account. The last `act` lets pending answers arrive before the test goes on.
 */
async function edit(view: React.ReactElement, order = {}, pii = { email: 'anna@example.com' }) {
  servers.answer(person, pii);
  await Lib.Redemption.start({}, { edited: { ...hoodie, ...order } });
  await showScreen(view);
  await act(answered);
}

test.each([
  ['Gear', false],
  ['Winner', false],
  ['Giftcard', true],
] as const)('a %s without an address can be delivered: %s', async (prize_type, isSent) => {
  const order = { ...hoodie, prize_type, address: '' };
  expect(canBeDelivered(order)).toBe(isSent);
  expect(canBeDelivered({ ...order, address: '1 Main Street' })).toBe(true);
});

// '12 Lockbox Lane' contains the letters 'box' but is a street, so it has to pass where both
// spellings of a post office box are refused.
test.each([
  ['1 Main Street', 'redemption/review'],
  ['12 Lockbox Lane', 'redemption/review'],
  ['P.O. Box 12', /do not deliver/],
  ['Post Office Box 12', /do not deliver/],
  ['', 'All Fields Required'],
])('an order to "%s"', async (address, end) => {
  await edit(<RedemptionForm />);
  fireEvent.changeText(screen.getByLabelText('Mailing Address'), address);
  await press('Continue');
  const { goto } = Lib.Router;
  const said = end === 'redemption/review' ? goto : Lib.Modals.text;
  expect(said).toHaveBeenCalledWith(typeof end === 'string' ? end : expect.stringMatching(end));
  expect(goto).toHaveBeenCalledTimes(said === goto ? 1 : 0);
});

test('placeholders for the name and state must be replaced', async () => {
  await edit(<RedemptionForm />, { first_name: 'Sports Fan', state: 'State' });
  // The form emptied 'Sports Fan' and 'State' when it opened. With only the name filled in, the
  // state is still blank, so the first press is refused.
  fireEvent.changeText(screen.getByLabelText('First Name'), 'Bella');
  await press('Continue');
  expect(Lib.Modals.text).toHaveBeenCalledWith('All Fields Required');
  fireEvent.changeText(screen.getByLabelText('State'), 'OR');
  await press('Continue');
  expect(Lib.Router.goto).toHaveBeenCalledWith('redemption/review');
  expect(Lib.Redemption.processing).toMatchObject({ first_name: 'Bella', state: 'OR' });
});

test('a member without an account adds an email address and a password', async () => {
  await edit(<RedemptionForm />, {}, { email: 'stridefield-1@example.com' });
  await press('Continue');
  expect(Lib.Modals.text).toHaveBeenCalledWith('All Fields Required');
  fireEvent.changeText(screen.getByLabelText('Email Address'), 'anna@example.com');
  fireEvent.changeText(screen.getByLabelText('Password'), 'secret');
  // A refused update must keep the member on the form with the typed values, so that the second
  // press below needs no new input.
  servers.answer(profile, { error: 'Email is invalid' }, 422);
  await press('Continue');
  expect(Lib.Modals.text).toHaveBeenLastCalledWith('Email is invalid');
  expect(Lib.Router.goto).not.toHaveBeenCalled();

  servers.answer(profile, { status: 'success' });
  await press('Continue');
  const { member } = servers.received(profile).at(-1)?.params ?? {};
  expect(member).toMatchObject({ email: 'anna@example.com', password: 'secret', zip: '98101' });
  expect(Lib.Router.goto).toHaveBeenCalledWith('redemption/review');
  // The password belongs to the profile request alone and must not end up in the order.
  expect(Lib.Redemption.processing).not.toHaveProperty('password');
});

test('a refused change can be sent again', async () => {
  await edit(<RedemptionReview />);
  expect(screen.getByText(/Seattle, WA 98101 \(206\) 555-1234/)).toBeVisible();
  expect(screen.queryByText('Update')).toBeNull();
  // The button isn't rendered until the box is ticked. The tick outlasts a refused save, so
  // 'Update' can be pressed a second time.
  await act(() => fireEvent.press(screen.getByRole('checkbox')));
  servers.answer('POST /api/v3/redemptions', { error: 'Too late' });
  await press('Update');
  expect(Lib.Modals.alert).toHaveBeenLastCalledWith('Too late', 'Error');
  servers.answer('POST /api/v3/redemptions', { id: 5 });
  await press('Update');
  expect(Lib.Modals.alert).toHaveBeenLastCalledWith('We made your changes', 'All Set');
});

test('an order that did not load can be loaded again', async () => {
  jest.spyOn(Lib.Prize, 'chosen').mockReturnValue({ id: 7, prize_type: 'Giftcard', points: 100 });
  // Without personal data there is no order to show, so the screen offers 'Try Again' instead of
  // the review.
  servers.answer(person, {}, 500);
  await showScreen(<RedemptionReview />);
  await act(answered);
  servers.answer(person, { first_name: 'Anna' });
  await press('Try Again');
  expect(screen.getByText('FINAL REVIEW')).toBeVisible();
});
