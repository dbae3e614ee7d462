import { servers } from '../../test/servers';
import { answered, type Services, startServices } from '../../test/services';
import type { MemberRecord } from '../lib/records';

const member = '/api/v2/member/attributes.json';
const anna: MemberRecord = { id: 1, player_id: 11, guid: 'anna', points: 100, features: [] };

let Lib: Services['Lib'];
let dispatch: Services['dispatch'];

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib, dispatch } = startServices());
});

const operations = () =>
  dispatch.mock.calls
    .map(([action]) => action)
    .filter(({ type }) => type === 'Operations:Set')
    .map((action) => action.operations);

test('a new record is stored and published without personal data and secrets', () => {
  const heard: string[] = [];
  Lib.Trigger.on('Member.set', 'test', () => heard.push('set'));
  Lib.Trigger.on('Member.changed', 'test', () => heard.push('changed'));
  const record = { ...anna, email: 'anna@example.com', jwt: 'secret', password: 'secret' };

  Lib.Member.set(record);
  Lib.Member.set(Lib.Member.current);
  Lib.Member.set({ points: 5 });

  expect(heard).toEqual(['set', 'set', 'changed', 'set', 'set']);
  for (const copy of [Lib.Member.current, Lib.Store.get('account:member'), dispatch.mock.calls]) {
    expect(JSON.stringify(copy)).toContain('"guid":"anna"');
    expect(JSON.stringify(copy)).not.toMatch(/example.com|secret/);
  }
});

test('a record without features gets the usual ones', () => {
  Lib.Member.set({ id: 1 });
  expect(Lib.Member.current.features).toHaveLength(26);
});

test.each([
  ['the record', { ...anna, points: 120 }, 200, 'loaded', []],
  ['an error', { error: 'Internal Server Error' }, 500, 'failed', []],
  ['a refusal that looks like a record', { id: 2 }, 401, 'failed', []],
  ['a broken record', { ...anna, feature_flags: [null] }, 200, 'failed', []],
  ['nothing readable', '<html>', 502, 'failed', [{ status: 'down' }]],
  [
    'an outage',
    { system_maintenance: 'Back at noon' },
    200,
    'failed',
    [{ status: 'down', system_maintenance: 'Back at noon' }],
  ],
  [
    'an outage in words',
    'Error: system_maintenance "Back at noon"',
    503,
    'failed',
    [{ status: 'down', system_maintenance: 'Back at noon' }, { status: 'down' }],
  ],
])('a load answered with %s', async (_case, body, status, end, outages) => {
  Lib.Member.set({ ...anna });
  servers.answer(`GET ${member}`, body, status);
  const ends: string[] = [];

  Lib.Member.load(
    () => ends.push('loaded'),
    () => ends.push('failed'),
  );
  await answered();

  expect(ends).toEqual([end]);
  expect(operations()).toEqual(outages);
  expect(Lib.Member.current.points).toBe(end === 'loaded' ? 120 : 100);
});

test('a load without any answer ends too, and the app stays up', async () => {
  const onFailure = jest.fn();
  Lib.Member.load(undefined, onFailure);
  await answered();
  expect(onFailure).toHaveBeenCalledTimes(1);
  expect(operations()).toEqual([]);
});

describe('device sign-in', () => {
  const signin = 'POST /api/v3/login/adid';

  test('keeps the account over a restart', async () => {
    servers.answer(signin, { ...anna, jwt: 'token' });
    const onMember = jest.fn();
    Lib.Member.deviceSignin('phone', onMember);
    await answered();
    expect(onMember).toHaveBeenCalledWith(expect.objectContaining({ guid: 'anna' }));

    ({ Lib, dispatch } = startServices());
    servers.answer(`GET ${member}`, { ...anna, points: 300 });
    Lib.Member.init((stored) => expect(stored?.points).toBe(100));
    expect(Lib.Member.ready()).toBe(true);
    await answered();
    expect(Lib.Member.current.points).toBe(300);
    expect(servers.received(`GET ${member}`)[0]?.token).toBe('token');
  });

  test.each([
    ['an error', { error: 'No such device' }],
    ['something unknown', { errors: ['No such device'] }],
  ])('goes on without a member after %s', async (_case, reply) => {
    servers.answer(signin, { ...reply, jwt: 'token', email: 'anna@example.com' });
    const track = jest.spyOn(Lib.Event, 'track');
    const onMember = jest.fn();
    Lib.Member.deviceSignin('phone', onMember);
    await answered();
    expect(onMember).toHaveBeenCalledWith(null);
    expect(track).toHaveBeenCalledWith('device_id_signin_error', reply);
    expect(operations()).toEqual([{ status: 'down' }]);
  });

  test('shows the outage when nobody answers at the first start', async () => {
    Lib.Member.deviceSignin('phone');
    await answered();
    expect(operations()).toEqual([{ status: 'down' }]);
  });

  test('lets a disabled member no further', async () => {
    servers.answer(signin, { ...anna, disabled: true });
    const onMember = jest.fn();
    Lib.Member.deviceSignin('phone', onMember);
    await answered();
    expect(onMember).not.toHaveBeenCalled();
    expect(Lib.Member.disabled()).toBe(true);
  });
});

describe('signing out', () => {
  const signin = 'POST /api/v3/login/adid';
  const signout = 'POST /login/signout.json';

  beforeEach(async () => {
    servers.answer(signin, { ...anna, jwt: 'token of anna' });
    Lib.Member.deviceSignin('phone');
    await answered();
  });

  test('leaves nothing of the member and starts a new account at once', async () => {
    servers.answer(`GET ${member}`, { ...anna });
    servers.answer(signout, { status: 'success' });
    servers.answer(signin, { id: 2, player_id: 22, guid: 'bert', jwt: 'token of bert' });

    Lib.Member.signout();
    Lib.Member.signout();
    Lib.Member.load();
    await answered();

    expect(Lib.Member.current.guid).toBe('bert');
    expect(Lib.Store.get('account:member')?.guid).toBe('bert');
    expect(Lib.JWT.val).toBe('token of bert');
    const [, { params, token } = {}, ...others] = servers.received(signin);
    expect(others).toEqual([]);
    expect(token).toBe('');
    expect(params?.device_id).toMatch(/^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/);
  });

  test.each([
    ['a refusal', { error: 'No' }, 200],
    ['a failure', {}, 500],
  ])('tells of %s and keeps the member', async (_case, reply, status) => {
    servers.answer(signout, reply, status);
    Lib.Member.signout();
    await answered();
    expect(Lib.Modals.alert).toHaveBeenCalledWith('ERROR SIGNING OUT');
    expect(Lib.Member.current.guid).toBe('anna');
  });
});
