import { servers } from '../../test/servers';
import { answered, type Services, startServices } from '../../test/services';
import type { MemberRecord } from '../lib/records/memberRecords';

const member = '/api/v2/member/attributes.json';
const anna: MemberRecord = { id: 1, player_id: 11, guid: 'anna', points: 100, features: [] };

let Lib: Services['Lib'];
let Trigger: Services['Trigger'];
let Store: Services['Store'];
let dispatch: Services['dispatch'];

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib, Trigger, Store, dispatch } = startServices());
});

const operations = () =>
  dispatch.mock.calls
    .map(([action]) => action)
    .filter(({ type }) => type === 'Operations:Set')
    .map((action) => action.operations);

test('a new record is stored and published without personal data and secrets', () => {
  const heard: string[] = [];
  Trigger.on('Member.set', 'test', () => heard.push('set'));
  Trigger.on('Member.changed', 'test', () => heard.push('changed'));
  const record = { ...anna, email: 'anna@example.com', jwt: 'secret', password: 'secret' };

  Lib.Member.set(record);
  Lib.Member.set(Lib.Member.current);
  Lib.Member.set({ points: 5 });

  expect(heard).toEqual(['set', 'set', 'changed', 'set', 'set']);
  for (const copy of [Lib.Member.current, Store.get('account:member', {}), dispatch.mock.calls]) {
    expect(JSON.stringify(copy)).toContain('"guid":"anna"');
    expect(JSON.stringify(copy)).not.toMatch(/example.com|secret/);
  }
});

test('without a list of features, a member keeps the known ones, and a new one gets the usual ones', () => {
  const damaged = { features: 'none', feature_flags: {} } as object;
  Lib.Member.set({ id: 1, ...damaged });
  expect(Lib.Member.current.features).toHaveLength(26);

  const feature_flags = [{ name: 'home_feed', value: 'feed7' }];
  Lib.Member.set({ id: 1, features: [], feature_flags });
  Lib.Member.set({ id: 1, ...damaged });
  expect(Lib.Member.current).toMatchObject({ features: [], feature_flags });
});

test.each([
  ['the record', { ...anna, points: 120 }, 200, 120, []],
  ['a broken flag', { ...anna, feature_flags: [5] }, 200, 100, []],
  ['an error', { error: 'Internal Server Error' }, 500, undefined, []],
  ['a refusal that looks like a record', { id: 2 }, 403, undefined, []],
  ['no list of flags', { ...anna, feature_flags: 'none' }, 200, 100, []],
  ['a broken record', { ...anna, guid: null }, 200, undefined, []],
  ['nothing readable', '<html>', 502, undefined, [{ status: 'down' }]],
  [
    'an outage',
    { system_maintenance: 'Back at noon' },
    200,
    undefined,
    [{ status: 'down', system_maintenance: 'Back at noon' }],
  ],
  [
    'an outage in words',
    'Error: system_maintenance "Back at noon"',
    503,
    undefined,
    [{ status: 'down', system_maintenance: 'Back at noon' }],
  ],
])('a load with %s as response', async (_case, body, status, points, outages) => {
  Lib.Member.set({ ...anna });
  servers.answer(`GET ${member}`, body, status);

  expect((await Lib.Member.load())?.points).toBe(points);
  expect(operations()).toEqual(outages);
  expect(Lib.Member.current.points).toBe(points ?? 100);
});

test('a load without any response ends too, and is retried later', async () => {
  expect(await Lib.Member.load()).toBeNull();
  expect(operations()).toEqual([]);

  servers.answer(`GET ${member}`, { ...anna });
  Trigger.fire('App.resume');
  await answered();
  expect(Lib.Member.current.guid).toBe('anna');
});

describe('an expired token', () => {
  const signin = 'POST /api/v3/login/adid';
  const save = 'PUT /api/v2/members/pii.json';
  const pii = 'GET /api/v3/member/pii.json';

  beforeEach(() => {
    Lib.Member.set({ ...anna });
    Lib.JWT.set('old');
    servers.token = 'fresh';
    servers.answer(signin, { ...anna, jwt: 'fresh' });
    servers.answer(save, { status: 'success' });
    servers.answer(pii, { email: 'anna@example.com' });
  });

  test('is renewed once for all requests that need it', async () => {
    const heard = jest.fn();
    Trigger.on('Member.signin', 'test', heard);
    const [saved, data] = await Promise.all([
      Lib.Member.update({ gender: 'female' }),
      Lib.Member.fetchPII(),
    ]);
    expect(saved).toEqual({ status: 'success' });
    expect(data?.email).toBe('anna@example.com');
    expect(servers.received(signin)).toHaveLength(1);
    expect(heard).not.toHaveBeenCalled();
  });

  test('does not close personal data when its refusal arrives late', async () => {
    const late = Lib.Member.fetchPII();
    Lib.JWT.set('fresh');
    expect((await late)?.email).toBe('anna@example.com');
    expect(servers.received(signin)).toEqual([]);
  });

  test('closes no personal data when the member enters a code during the request', async () => {
    servers.token = undefined;
    servers.answer(pii, { status: 'unauthorized' });
    const late = Lib.Member.fetchPII();
    while (!servers.received(pii).length) await Promise.resolve();
    servers.answer(pii, { email: 'anna@example.com' });
    Lib.JWT.set('fresh');
    expect((await late)?.email).toBe('anna@example.com');
    expect(Lib.JWT.isAuthorized()).toBe(true);
  });

  test('is not renewed again and again when the new one is refused too', async () => {
    servers.token = undefined;
    servers.answer(pii, { status: 'unauthorized' }, 401);
    await Lib.Member.fetchPII();
    await Lib.Member.fetchPII();
    expect(Lib.JWT.isClosed()).toBe(true);
    expect(servers.received(signin)).toHaveLength(1);
    jest.advanceTimersByTime(3_600_000);
    await Lib.Member.fetchPII();
    expect(servers.received(signin)).toHaveLength(2);
  });

  test.each([
    ['refuses the device', () => servers.answer(signin, '"Unauthorized"', 401), true],
    ['is in trouble', () => servers.answer(signin, { error: 'Internal Server Error' }, 500), false],
    ['says nothing', () => servers.silence(signin), false],
  ])('closes personal data only if the server %s', async (_case, happens, isClosed) => {
    happens();
    expect(await Lib.Member.fetchPII()).toBeNull();
    expect(Lib.JWT.isClosed()).toBe(isClosed);
  });

  test('tells that an order was not accepted when the token can not be renewed', async () => {
    const { sendOnce } =
      require('../lib/server/sendOnce') as typeof import('../lib/server/sendOnce');
    servers.silence(signin);
    const find = jest.fn();
    const answer = await sendOnce('order', () => Lib.Remote.post('/api/v3/redemptions'), find);
    expect(answer).toMatchObject({ body: null, failed: true });
    expect(find).not.toHaveBeenCalled();
    // The home screen of the last start is shown anyway.
    await Lib.Member.load();
    expect(operations()).toEqual([]);
  });

  test.each([
    ['refuses the device', 401],
    ['is in trouble', 500],
  ])('is not renewed endlessly while the server %s', async (_case, status) => {
    servers.answer(signin, { error: 'No such device' }, status);
    const serve = globalThis.fetch;
    const silence = new Promise<never>(() => {});
    globalThis.fetch = (...call) =>
      servers.received(signin).length < 10 ? serve(...call) : silence;
    Lib.Member.fetchPII();
    await answered();
    expect(servers.received(signin).length).toBeLessThan(5);
  });

  test('differs from one that a single service refuses: personal data stay open', async () => {
    servers.token = undefined;
    servers.answer('GET /apps', { error: 'Wrong key' }, 401);
    await Lib.Remote.get('/apps');
    expect(servers.received('GET /apps').map(({ token }) => token)).toEqual(['old', 'fresh']);
    expect(Lib.JWT.val).toBe('old');
  });

  test('is renewed again after personal data were closed and opened', async () => {
    servers.token = undefined;
    servers.answer(pii, { status: 'unauthorized' }, 401);
    await Lib.Member.fetchPII();
    servers.answer(pii, { email: 'anna@example.com' });
    await Lib.Member.fetchPII();

    servers.token = 'fresher';
    servers.answer(signin, { ...anna, jwt: 'fresher' });
    expect((await Lib.Member.fetchPII())?.email).toBe('anna@example.com');
  });

  test('is replaced by that of another account when the device belongs to it', async () => {
    servers.answer(signin, { id: 2, player_id: 22, guid: 'bert', jwt: 'fresh' });
    expect(await Lib.Member.load()).toMatchObject({ guid: 'bert' });
    // A request for one account must not be sent for the other.
    expect(servers.received(`GET ${member}`)).toHaveLength(1);
  });
});

describe('a late response', () => {
  test.each([
    ['a newer one', () => Lib.Member.load()],
    ['what the member has saved', () => Lib.Member.merge({ points: 200 })],
    ['another account', () => Lib.Member.set({ id: 2, points: 200 })],
  ])('does not replace %s', async (_case, meanwhile) => {
    Lib.Member.set({ ...anna });
    const answer = (points: number) => ({ body: { ...anna, points }, failed: false, status: 200 });
    let answerLate = () => {};
    jest
      .spyOn(Lib.Remote, 'get')
      .mockResolvedValue(answer(200))
      .mockReturnValueOnce(
        new Promise((resolve) => {
          answerLate = () => resolve(answer(50));
        }),
      );
    const load = Lib.Member.load();
    await meanwhile();
    answerLate();
    expect(await load).toBe(Lib.Member.current);
    expect(Lib.Member.current.points).toBe(200);
  });
});

test('"Member.replaced" fires only when another account takes the place of one', () => {
  const replaced = jest.fn();
  const start = () => {
    ({ Lib, Trigger, Store, dispatch } = startServices());
    Trigger.on('Member.replaced', 'test', replaced);
    Lib.Member.init();
  };
  start();
  Lib.Member.set({ ...anna });
  start();
  Lib.Member.set({ ...anna, points: 120 });
  expect(replaced).not.toHaveBeenCalled();

  Lib.Member.makeAnonymous();
  Lib.Member.set({ id: 2 });
  expect(replaced).toHaveBeenCalledTimes(1);
});

describe('device sign-in', () => {
  const signin = 'POST /api/v3/login/adid';

  test('keeps the account after a restart', async () => {
    servers.answer(signin, { ...anna, jwt: 'token' });
    expect(await Lib.Member.deviceSignin('phone')).toMatchObject({ guid: 'anna' });

    ({ Lib, Trigger, Store, dispatch } = startServices());
    servers.answer(`GET ${member}`, { ...anna, points: 300 });
    expect(Lib.Member.init()?.points).toBe(100);
    expect(Lib.Member.ready()).toBe(true);
    await answered();
    expect(Lib.Member.current.points).toBe(300);
    expect(servers.received(`GET ${member}`)[0]?.token).toBe('token');
  });

  test.each([
    ['an error', { error: 'No such device' }],
    ['something unknown', { errors: ['No such device'] }],
  ])('goes on without a member after %s', async (_case, body) => {
    servers.answer(signin, { ...body, jwt: 'token', email: 'anna@example.com' });
    const track = jest.spyOn(Lib.Event, 'track');
    expect(await Lib.Member.deviceSignin('phone')).toBeNull();
    expect(track).toHaveBeenCalledWith('device_id_signin_error', body);
    expect(operations()).toEqual([{ status: 'down' }]);
  });

  test('shows the outage when no server responds at the first start', async () => {
    await Lib.Member.deviceSignin('phone');
    expect(operations()).toEqual([{ status: 'down' }]);
  });

  test('stops a disabled member', async () => {
    servers.answer(signin, { ...anna, disabled: true });
    expect(await Lib.Member.deviceSignin('phone')).toBeNull();
    expect(Lib.Member.disabled()).toBe(true);
  });
});

describe('signing out', () => {
  const signin = 'POST /api/v3/login/adid';
  const signout = 'POST /login/signout.json';

  beforeEach(async () => {
    servers.answer(signin, { ...anna, jwt: 'token of anna' });
    await Lib.Member.deviceSignin('phone');
  });

  test('leaves nothing of the member and starts a new account at once', async () => {
    servers.answer(`GET ${member}`, { ...anna });
    servers.answer(signout, { status: 'success' });
    servers.answer(signin, { id: 2, player_id: 22, guid: 'bert', jwt: 'token of bert' });
    Lib.Member.signout();
    Lib.Member.signout();
    while (!servers.received(signout).length) await Promise.resolve();
    // The old token is refused now. The retry must not sign the old account in again.
    servers.token = 'token of bert';
    Lib.Member.load();
    await answered();

    expect(Lib.Member.current.guid).toBe('bert');
    expect(Store.get('account:member', {}).guid).toBe('bert');
    expect(Lib.JWT.val).toBe('token of bert');
    const [, { params, token } = {}, ...others] = servers.received(signin);
    expect(others).toEqual([]);
    expect(token).toBe('');
    expect(params?.device_id).toMatch(/^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/);
  });

  test('waits for requests that are still in the outbox', async () => {
    Lib.Reward.grant(50, { notes: 'Trivia' });
    await answered();
    servers.answer('GET /member/rewards.json', []);
    servers.answer('POST /rewards', { status: 'success', balance: 50 });
    servers.answer(signout, { status: 'success' });
    servers.answer(signin, { id: 2, player_id: 22, guid: 'bert', jwt: 'token of bert' });
    Lib.Member.signout();
    await jest.advanceTimersByTimeAsync(15_000);
    const tokens = servers.received('POST /rewards').map(({ token }) => token);
    expect(tokens).toEqual(['token of anna', 'token of anna']);
    expect(Lib.Member.current.guid).toBe('bert');
  });

  test.each([
    ['a refusal', { error: 'No' }, 200],
    ['a failure', {}, 500],
  ])('tells of %s and keeps the member', async (_case, body, status) => {
    servers.answer(signout, body, status);
    expect(await Lib.Member.signout()).toBe(false);
    expect(Lib.Modals.alert).toHaveBeenCalledWith('ERROR SIGNING OUT');
    expect(Lib.Member.current.guid).toBe('anna');
    ({ Lib } = startServices());
    expect(Lib.Member.init()?.guid).toBe('anna');
  });

  test('a second time, while the new account is loading, does not create another one', async () => {
    servers.answer(signout, { status: 'success' });
    const serve = globalThis.fetch;
    globalThis.fetch = async (...call) => {
      if (String(call[0]).includes('adid')) await new Promise((done) => setTimeout(done, 5000));
      return serve(...call);
    };
    Lib.Member.signout();
    await jest.advanceTimersByTimeAsync(1000);
    Lib.Member.signout();
    await jest.advanceTimersByTimeAsync(10_000);
    expect(servers.received(signin)).toHaveLength(2);
  });
});
