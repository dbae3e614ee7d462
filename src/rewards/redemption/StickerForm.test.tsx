import { act, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import type { MemberRecord } from '../../lib/records/memberRecords';
import { StickerForm } from './StickerForm';

const order = 'POST /api/v1/sticker_orders.json';
const profile = 'PUT /api/v2/members/pii.json';
const anna = {
  first_name: 'Anna',
  last_name: 'Field',
  email: 'anna@example.com',
  address: '1 Main Street',
  city: 'Seattle',
  state: 'WA',
  zip: '98101',
};
const once = jest.fn();

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 2, 1, 20) });
  once.mockClear();
  replaceServices({ Message: { once }, Targeting: { load: jest.fn() } });
  jest.spyOn(Lib.Event, 'track').mockReturnValue();
  jest.spyOn(Lib.Modals, 'alert').mockReturnValue();
  servers.answer('GET /api/v3/member/pii.json', anna);
  servers.answer(profile, { status: 'success' });
});

async function show(member: MemberRecord = {}, props = {}) {
  Lib.Build.init();
  Lib.Member.set({
    id: 1,
    player_id: 11,
    account_age: 1,
    phone_verification_status: 'verified',
    features: [],
    ...member,
  });
  await showScreen(<StickerForm {...props} />);
  await act(answered);
}

test.each<[string, MemberRecord, object, string]>([
  ['on the first day', { account_age: 0 }, {}, 'Sticker Unlocked!'],
  ['without a first day', { account_age: 0 }, { min_day: '0' }, 'Send My Sticker'],
  ['with one reward', { redemption_count: 1 }, {}, 'Send My Sticker'],
  ['with two rewards', { redemption_count: 2 }, {}, 'Stickers are for new players only.'],
  [
    'without a confirmed phone',
    { phone_verification_status: 'no_phone_number' },
    {},
    'Text me a confirmation code',
  ],
])('a member %s', async (_case, member, props, text) => {
  await show(member, props);
  expect(screen.getByText(text)).toBeVisible();
});

test('a message reminds the member the next morning', async () => {
  await show({ account_age: 0 });
  const [, { send_at }] = once.mock.calls[0];
  expect(new Date(send_at)).toEqual(new Date(2026, 2, 2, 7));
});

test.each([
  ['an acceptance', { status: 'success' }, 200, true],
  ['that there is an order already', { errors: 'Player has already been taken' }, 422, true],
  ['a refusal', { errors: 'Zip is invalid' }, 200, false],
  ['an error page', '<html>', 500, false],
  ['null', null, 200, false],
])('an order whose response is %s', async (_case, body, status, isOrdered) => {
  const onOrderComplete = jest.fn();
  await show({}, { onOrderComplete });
  servers.answer(profile, { error: 'Zip is invalid' }, 422);
  servers.answer(order, body, status);
  await press('Send My Sticker');

  const address = { ...anna, member_id: 1, player_id: 11 };
  expect(servers.received(order)[0]?.params.sticker_order).toEqual(address);
  expect(screen.getByText(isOrdered ? "Comin' Atcha!" : 'Send My Sticker')).toBeVisible();
  expect(onOrderComplete).toHaveBeenCalledTimes(isOrdered ? 1 : 0);
});
