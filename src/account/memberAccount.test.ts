import { servers } from '../../test/servers';
import { answered, type Services, startServices } from '../../test/services';

const member = 'GET /api/v2/member/attributes.json';
const pii = 'GET /api/v3/member/pii.json';
const save = 'PUT /api/v2/members/pii.json';

let Lib: Services['Lib'];

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib } = startServices({ store_review_email: 'review@example.com' }));
  Lib.Member.set({ id: 1, player_id: 11, gender: null, features: [] });
});

test('a saved change shows at once, but personal data are not stored', async () => {
  servers.answer(save, { status: 'success' });
  const changes = { gender: 'female', email: 'anna@example.com', password: 'secret' };
  // The reload gets no response, which must not block the update.
  expect(await Lib.Member.update(changes)).toEqual({ status: 'success' });

  expect(servers.received(save)[0]?.params.member).toEqual(changes);
  expect(Lib.Member.current).toMatchObject({ gender: 'female' });
  expect(JSON.stringify(Lib.Member.current)).not.toMatch(/example.com|secret/);
});

test.each([
  ['nothing', ''],
  ['the record, with no errors', { id: 1, errors: {} }],
])('a change is saved when the server sends back %s', async (_case, body) => {
  servers.answer(save, body);
  expect(await Lib.Member.update({ gender: 'male' })).toMatchObject({ status: 'success' });
  expect(Lib.Member.current.gender).toBe('male');
});

test.each([
  ['a refusal', { error: 'Email is invalid' }, 422, { error: 'Email is invalid' }],
  ['a refusal without a reason', { success: false }, 200, { success: false }],
  ['nothing readable', '', 500, null],
  ['silence', undefined, 0, null],
])('saving ends after %s', async (_case, body, status, reply) => {
  if (body !== undefined) servers.answer(save, body, status);
  expect(await Lib.Member.update({ gender: 'male' })).toEqual(reply);
  expect(Lib.Member.current.gender).toBeNull();
});

test('a response for the former account does not change the new one', async () => {
  servers.answer(save, { status: 'success' });
  servers.answer(pii, { email: 'anna@example.com' });
  servers.answer('GET /api/v3/redemptions.json', [{ id: 1 }]);
  const saving = Lib.Member.update({ gender: 'male' });
  const asking = Lib.Member.fetchPII();
  const listing = Lib.Redemption.index();
  // Both requests have been sent by then.
  await Promise.resolve();
  Lib.Member.set({ id: 2, player_id: 22, gender: 'female', features: [] });
  await saving;
  expect(Lib.Member.current.gender).toBe('female');
  expect(await asking).toBeNull();
  await listing;
  expect(Lib.JWT.isAuthorized()).toBe(false);
});

test('personal data opens the account, a refusal closes it', async () => {
  servers.answer(pii, { email: 'anna@example.com', first_name: null });
  expect(await Lib.Member.fetchPII()).toEqual({
    email: 'anna@example.com',
    first_name: '',
    last_name: '',
  });
  expect(Lib.JWT.isAuthorized()).toBe(true);

  servers.answer('POST /api/v3/login/adid', { id: 1, jwt: 'fresh' });
  servers.answer(pii, { status: 'unauthorized' }, 401);
  expect(await Lib.Member.fetchPII()).toBeNull();
  expect(Lib.JWT.isAuthorized()).toBe(false);
});

test.each([
  ['the reviewing account', 'review@example.com', 'review@example.com', true],
  ['another account', 'review@example.com', 'anna@example.com', false],
  ['no address, and none to compare with', undefined, undefined, false],
])('a store reviews the app: %s', async (_case, reviewer, email, isReviewer) => {
  Lib.Build.values.STORE_REVIEW_EMAIL = reviewer;
  servers.answer(pii, { email });
  expect(await Lib.Member.isAppleReviewer()).toBe(isReviewer);
});

test.each([
  ['an error', { error: 'Not yet' }, 422, { error: 'Not yet' }],
  ['nothing readable', '', 500, {}],
  ['silence', undefined, 0, {}],
])('an onboarding step returns after %s', async (_case, body, status, reply) => {
  const step = 'PUT /api/v1/players/11/onboarding/app_tracking_enabled';
  if (body !== undefined) servers.answer(step, body, status);
  expect(await Lib.Member.takeOnboardingStep('app_tracking_enabled')).toEqual(reply);
});

test('a new team shows as soon as the server has accepted it', async () => {
  servers.answer('PUT /member/update_member_sports_team', { status: 'success' });
  servers.answer(member, { id: 1, sports_team: 'nfl-new-york-jets', points: 5 });
  Lib.Member.chooseTeam({ sports_team: 'nfl-new-york-jets' }, 'nfl-new-york-jets');
  await answered();
  expect(Lib.Member.current).toMatchObject({ sports_team: 'nfl-new-york-jets', points: 5 });
});

test.each([
  ['Player has already been taken, Internal Server Error', /^Looks like your address is not valid/],
  [['Zip is invalid', 'City is missing'], /^Zip is invalid\nCity is missing$/],
  [{ zip: ['is invalid'] }, /^Zip is invalid$/],
])('explains the server error %p', (errors, text) => {
  Lib.Member.handleErrors(errors);
  expect(Lib.Modals.alert).toHaveBeenCalledWith(expect.stringMatching(text), 'Try Again?');
});

test.each([
  [{ gender: 'female' }, /^Please check your connection/],
  [{ zip: '00000' }, /^Looks like your address is not valid/],
])('the error of a server that fails for %j', async (changes, text) => {
  servers.answer('PUT /api/v2/members/pii.json', { error: 'Internal Server Error' }, 500);
  Lib.Member.handleRefusal(await Lib.Member.update(changes));
  expect(Lib.Modals.alert).toHaveBeenCalledWith(expect.stringMatching(text), 'Try Again?');
});

test('the owner of a known e-mail address is sent to support', () => {
  Lib.Member.handleErrors('Email has already been taken');
  expect(Lib.Modals.alert).not.toHaveBeenCalled();
  expect(jest.mocked(Lib.Modals.confirm).mock.calls[0]?.[1]).toBe('Contact Customer Support');
});
