import { anna, startApp } from '../../test/app';
import { servers } from '../../test/servers';
import type { MemberRecord } from '../lib/records';

const memberRoute = 'GET /api/v2/member/attributes.json';
const asks = { name: 'demographics_question_tile', value: 'visible' };
const bert: MemberRecord = { ...anna, id: 2, guid: 'bert', gender: null, feature_flags: [asks] };

/** Lets the calls of one path take their time. */
function delay(path: string, milliseconds: number) {
  const served = globalThis.fetch;
  globalThis.fetch = (async (url, init) => {
    if (String(url).includes(path)) await new Promise((done) => setTimeout(done, milliseconds));
    return served(url, init);
  }) as typeof fetch;
}

test.each([
  ['begins with the setup as soon as the store tells that it offers the app', 3000, 'Female'],
  ['opens the older home when the store stays silent', 30_000, 'UPDATES'],
])('an iPhone %s', async (_case, time, shown) => {
  const { Build } = require('../lib/Build') as typeof import('../lib/Build');
  jest.spyOn(Build, 'isIOS').mockReturnValue(true);
  const store = { results: [{ version: '99.0.0' }] };
  servers.answer('GET /programs/gleam-play/itunes_data.json', store);
  delay('itunes_data', time);

  const { screen, wait } = await startApp(bert);
  expect(screen.queryByText(/Female|EARN|UPDATES/)).toBeNull();
  await wait(5);
  expect(screen.getAllByText(shown)).not.toHaveLength(0);
});

test('who is enabled again during the first run gets an app that has started', async () => {
  const { Lib, screen, run, wait } = await startApp({ ...anna, disabled: true });
  await wait(2);
  screen.getByText('This Account Has Been Disabled');

  servers.answer(memberRoute, anna);
  await run(() => Lib.Member.load());
  screen.getByRole('tab', { name: 'EARN' });
  expect(require('../lib/Trigger').Trigger.fired['App.launch']).toBeDefined();
});

test('the look and the home are those of the account that another one was joined to', async () => {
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

test('records that lack what a start needs leave a running app alone', async () => {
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
  await press('Back');
  screen.getByRole('tab', { name: 'EARN' });
});

test.each([
  [true, ['main', 'offers', 'gateway']],
  // Nobody knows who the member is when the first settings are asked for.
  [false, ['main', 'member in use', 'api in use', 'orbexa in use', 'gateway in use']],
])(
  'the chosen servers are asked from the first request on, and only for developers (developer: %s)',
  async (developer, expected) => {
    const { Store } = require('../lib/Store') as typeof import('../lib/Store');
    Store.set('sevrinHost', 'https://staging.example/main');
    Store.set('orbexaHost', 'https://staging.example/offers');
    Store.set('gatewayHost', 'https://staging.example/gateway');
    const asked = new Set<string>();
    const served = globalThis.fetch;
    globalThis.fetch = (async (url, init) => {
      const [, staging, path] = /staging\.example\/(\w+)(\/.*)/.exec(String(url)) ?? [];
      const [, inUse] =
        /localhost:\d+\/(programs|api|member|orbexa|gateway)\//.exec(String(url)) ?? [];
      if (staging || inUse) asked.add(staging ?? `${inUse} in use`);
      return served(path ?? url, init);
    }) as typeof fetch;

    await startApp({ ...anna, developer });
    expect([...asked].sort()).toEqual([...expected].sort());
  },
);
