import { anna, startApp } from '../../test/app';
import { servers } from '../../test/servers';
import type { MemberRecord } from '../lib/records/memberRecords';

const memberRoute = 'GET /api/v2/member/attributes.json';
const asks = { name: 'demographics_question_tile', value: 'visible' };
const bert: MemberRecord = { ...anna, id: 2, guid: 'bert', gender: null, feature_flags: [asks] };

/** Delays the responses of one path. */
function delay(path: string, milliseconds: number) {
  const served = globalThis.fetch;
  globalThis.fetch = (async (url, init) => {
    if (String(url).includes(path)) await new Promise((done) => setTimeout(done, milliseconds));
    return served(url, init);
  }) as typeof fetch;
}

test.each([
  ['begins with the setup as soon as the store says that it offers the app', 3000, 'Female'],
  ['opens the older home when the store stays silent', 30_000, 'UPDATES'],
])('an iPhone %s', async (_case, time, shown) => {
  const { Build } = require('../lib/edition/Build') as typeof import('../lib/edition/Build');
  jest.spyOn(Build, 'isIOS').mockReturnValue(true);
  const store = { results: [{ version: '99.0.0' }] };
  servers.answer('GET /programs/gleam-play/itunes_data.json', store);
  delay('itunes_data', time);

  const { screen, wait } = await startApp(bert);
  expect(screen.queryByText(/Female|EARN|UPDATES/)).toBeNull();
  await wait(5);
  expect(screen.getAllByText(shown)).not.toHaveLength(0);
});

test("an iPhone leaves the reviewers' version of the app once the store has responded", async () => {
  const { Build } = require('../lib/edition/Build') as typeof import('../lib/edition/Build');
  jest.spyOn(Build, 'isIOS').mockReturnValue(true);
  const { screen, wait } = await startApp(bert);
  await wait(5);
  expect(screen.getAllByText('UPDATES')).not.toHaveLength(0);

  const store = { results: [{ version: '99.0.0' }] };
  servers.answer('GET /programs/gleam-play/itunes_data.json', store);
  await wait(30);
  screen.getByText('Female');
});

test('a member who is enabled again during the first run gets into the app', async () => {
  const { Lib, screen, run, wait } = await startApp({ ...anna, disabled: true });
  await wait(2);
  screen.getByText('This Account Has Been Disabled');

  servers.answer(memberRoute, anna);
  await run(() => Lib.Member.load());
  screen.getByRole('tab', { name: 'EARN' });
  expect(require('../lib/Trigger').Trigger.fired['App.launch']).toBeDefined();
});

test('a member who is stopped during the setup can continue when that ends', async () => {
  const { Lib, screen, run, wait, press } = await startApp(bert);
  const saved = { ...bert, gender: 'female' };
  servers.answer('PUT /api/v2/members/pii.json', { status: 'success' });
  servers.answer(memberRoute, { ...saved, disabled: true });
  await press('Female');
  await wait(5);
  await run(() => Lib.Member.load());
  screen.getByText('This Account Has Been Disabled');

  servers.answer(memberRoute, saved);
  await run(() => Lib.Member.load());
  expect(screen.queryByText('This Account Has Been Disabled')).toBeNull();
});

test('during the setup, home opens the next step', async () => {
  const { Lib, screen, run, press } = await startApp(bert);
  await press('61250 points');
  expect(screen.queryByLabelText('Female')).toBeNull();
  await run(Lib.Router.goHome);
  screen.getByLabelText('Female');
});

test.each([
  [{ disabled: true }, 'This Account Has Been Disabled'],
  [{ program_disabled: true }, 'This App Is No Longer Available'],
])(
  'a member who is stopped by %j while the app runs can continue when that ends',
  async (stop, text) => {
    const { Lib, screen, run, wait } = await startApp();
    servers.answer(memberRoute, { ...anna, ...stop });
    await run(() => Lib.Member.load());
    await run(() => Lib.Router.goto('more'));
    await wait(2);
    screen.getByText(text);

    servers.answer(memberRoute, anna);
    await run(() => Lib.Member.load());
    screen.getByRole('tab', { name: 'EARN' });
  },
);

test('after two accounts were merged, the theme and the home are those of the remaining one', async () => {
  const { Lib, run } = await startApp();
  const { Theme } = require('../account/Theme') as typeof import('../account/Theme');
  const { handles } = require('../lib/handles') as typeof import('../lib/handles');
  expect([Theme.isDefault(), handles.homeRoute]).toEqual([true, 'tabs']);

  const feature_flags = [
    { name: 'home_feed', value: 'feed8' },
    { name: 'onboarding_sub_feed', value: '15' },
  ];
  servers.answer(memberRoute, { ...bert, redemption_count: 0, feature_flags });
  await run(() => Lib.Member.load());
  expect([Theme.isDefault(), handles.homeRoute]).toEqual([false, 'home_feed8']);
});

test("records without the fields that a start needs don't close a running app", async () => {
  const { Lib, screen, run, press } = await startApp();
  await run(() => Lib.Router.goto('more'));
  servers.answer(memberRoute, { ...anna, guid: null });
  servers.answer('GET /gleam-play.json', { slug: null });
  servers.answer('GET /programs/gleam-play/config/runtime.json', { features: null });
  await run(() => {
    Lib.Member.load();
    Lib.Program.load();
    Lib.Config.load('runtime');
  });
  screen.getByText('Contest Winners');
  expect(Lib.Member.current.guid).toBe('anna');
  const { guid, ...rest } = anna;
  servers.answer(memberRoute, { ...rest, points: 7 });
  await run(() => Lib.Member.load());
  expect(Lib.Member.current).toMatchObject({ guid, points: 7 });
  await press('Back');
  screen.getByRole('tab', { name: 'EARN' });
});

describe('a start with the servers for tests', () => {
  const staging = 'https://staging.example';
  const record = 'api/v2/member/attributes.json';

  /** Starts the app on the test servers, where this phone belongs to Bert, who isn't a developer there. */
  async function start(developer: boolean) {
    const { Store } = require('../lib/Store') as typeof import('../lib/Store');
    Store.set('sevrinHost', `${staging}/main`);
    Store.set('orbexaHost', `${staging}/offers`);
    Store.set('codePushDeployment', 'beta');
    servers.answer('POST /main/api/v3/login/adid', { ...bert, jwt: 'token of staging' });
    servers.answer(`GET /main/${record}`, bert);
    const { secureStorage } = require('../platform/secureStorage');
    secureStorage.set('jwt', 'token of production');
    return { Store, ...(await startApp({ ...anna, developer })) };
  }

  test.each([
    ['is on the list of developers', true, '203.0.113.1', 'bert'],
    ['is at a trusted address', false, '192.0.2.1', 'bert'],
    ['is no developer any more', false, '203.0.113.1', 'anna'],
  ])('belong to a member who %s', async (_case, developer, address, guid) => {
    const { Network } = require('../lib/phone/Network') as typeof import('../lib/phone/Network');
    const isTrusted = () => Network.ipAddress === '192.0.2.1';
    jest.spyOn(Network, 'connectedToWhitelistedIP').mockImplementation(isTrusted);
    servers.answer('GET /echo', address);

    const { Lib, Store } = await start(developer);
    const isDeveloper = guid === 'bert';
    expect(Lib.Member.current.guid).toBe(guid);
    expect(Lib.Member.isDeveloper()).toBe(isDeveloper);
    expect(Store.get('sevrinHost', '')).toBe(isDeveloper ? `${staging}/main` : '');
    expect(Store.get('codePushDeployment', 'production')).toBe(isDeveloper ? 'beta' : 'production');
  });

  test('sends each server the token that it has issued', async () => {
    await start(true);
    const tokens = (route: string) => new Set(servers.received(route).map(({ token }) => token));
    expect(tokens(`GET /${record}`)).toEqual(new Set(['token of production']));
    expect(tokens('GET /main/programs/gleam-play/config/runtime.json')).toEqual(new Set(['']));
    expect(tokens('GET /offers/api/v1/actions/today.json')).toEqual(new Set(['token of staging']));
  });
});
