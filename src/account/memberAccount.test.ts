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

test('a saved change is there at once, but nothing personal is kept', async () => {
  servers.answer(save, { status: 'success' });
  const onReply = jest.fn();
  Lib.Member.update({ gender: 'female', email: 'anna@example.com', password: 'secret' }, onReply);
  await answered();

  expect(servers.received(save)[0]?.params.member).toEqual({
    gender: 'female',
    email: 'anna@example.com',
    password: 'secret',
  });
  expect(Lib.Member.current).toMatchObject({ gender: 'female' });
  expect(JSON.stringify(Lib.Member.current)).not.toMatch(/example.com|secret/);
  // The reload got no answer: whoever saved goes on all the same.
  expect(onReply).toHaveBeenCalledTimes(1);
});

test.each([
  ['a refusal', { error: 'Email is invalid' }, 422, [['reply', { error: 'Email is invalid' }]]],
  ['nothing readable', '', 500, [['failure']]],
  ['silence', undefined, 0, [['failure']]],
])('saving ends once after %s', async (_case, body, status, ends) => {
  if (body !== undefined) servers.answer(save, body, status);
  const seen: unknown[] = [];
  Lib.Member.update(
    { gender: 'male' },
    (reply) => seen.push(['reply', reply]),
    () => seen.push(['failure']),
  );
  await answered();
  expect(seen).toEqual(ends);
  expect(Lib.Member.current.gender).toBeNull();
});

test('personal data opens the account, a refusal closes it', async () => {
  const onData = jest.fn();
  servers.answer(pii, { email: 'anna@example.com', first_name: null });
  Lib.Member.fetchPII(onData);
  await answered();
  expect(onData).toHaveBeenLastCalledWith({
    email: 'anna@example.com',
    first_name: '',
    last_name: '',
  });
  expect(Lib.JWT.isAuthorized()).toBe(true);

  servers.answer(pii, { status: 'unauthorized' }, 401);
  Lib.Member.fetchPII(onData);
  await answered();
  expect(onData).toHaveBeenCalledTimes(2);
  expect(Lib.JWT.isAuthorized()).toBe(false);
});

test.each([
  ['the reviewing account', 'review@example.com', 'review@example.com', true],
  ['another account', 'review@example.com', 'anna@example.com', false],
  ['no address, and none to compare with', undefined, undefined, false],
])('a store reviews the app: %s', async (_case, reviewer, email, isReviewer) => {
  Lib.Build.values.STORE_REVIEW_EMAIL = reviewer;
  servers.answer(pii, { email });
  const onAnswer = jest.fn();
  Lib.Member.isAppleReviewer(onAnswer);
  await answered();
  expect(onAnswer).toHaveBeenCalledWith(isReviewer);
});

test.each([
  ['an error', { error: 'Not yet' }, 422, { error: 'Not yet' }],
  ['nothing readable', '', 500, {}],
  ['silence', undefined, 0, {}],
])('an onboarding step answers once after %s', async (_case, body, status, reply) => {
  const step = 'PUT /api/v1/players/11/onboarding/app_tracking_enabled';
  if (body !== undefined) servers.answer(step, body, status);
  const onReply = jest.fn();
  Lib.Member.takeOnboardingStep('app_tracking_enabled', onReply);
  await answered();
  expect(onReply.mock.calls.map(([answer]) => answer)).toEqual([reply]);
});

test('a new team shows when the server has taken it', async () => {
  servers.answer('PUT /member/update_member_sports_team', { status: 'success' });
  servers.answer(member, { id: 1, sports_team: 'nfl-new-york-jets', points: 5 });
  Lib.Member.chooseTeam({ sports_team: 'nfl-new-york-jets' }, 'nfl-new-york-jets');
  await answered();
  expect(Lib.Member.current).toMatchObject({ sports_team: 'nfl-new-york-jets', points: 5 });
});

test.each([
  ['Player has already been taken, Internal Server Error', /^Looks like your address is not valid/],
  [['Zip is invalid', 'City is missing'], /^Zip is invalid\nCity is missing$/],
])('explains the server error %p', (errors, text) => {
  Lib.Member.handleErrors(errors);
  expect(Lib.Modals.alert).toHaveBeenCalledWith(expect.stringMatching(text), 'Try Again?');
});

test('sends the owner of a known e-mail address to support', () => {
  Lib.Member.handleErrors('Email has already been taken');
  expect(Lib.Modals.alert).not.toHaveBeenCalled();
  expect(jest.mocked(Lib.Modals.confirm).mock.calls[0]?.[1]).toBe('Contact Customer Support');
});
