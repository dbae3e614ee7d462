import { servers } from '../../../test/servers';
import { answered, type Services, startServices } from '../../../test/services';
import type { InstallAttempt } from './InstallAttempt';

const offer = {
  id: 7,
  campaign_type: 'ongoing_usage',
  display_title: 'Word Harbor',
  app: { android_package_name: 'com.words' },
};
const store = 'market://details?id=com.words&referrer=offerwall';

let Lib: Services['Lib'];
let states: string[];
let opened: string[];
let links: typeof import('../../platform/links').links;
let redirects: typeof import('../../platform/redirects').redirects;

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib } = startServices());
  jest.spyOn(Lib.Orbexa.Offer, 'click_url').mockReturnValue('https://clicks.example/c');
  states = [];
  opened = [];
  links = require('../../platform/links').links;
  redirects = require('../../platform/redirects').redirects;
  jest.spyOn(links, 'open').mockImplementation(async (url) => {
    opened.push(url);
  });
});

/** Sets the first page, which is `seconds` late. */
function lead(redirect: string | null, text = '', seconds = 0, status = redirect ? 302 : 200) {
  jest.spyOn(redirects, 'load').mockImplementation(async (url) => {
    // This server never responds.
    if (url === 'https://slow.example') return new Promise(() => {});
    if (seconds) await new Promise((resolve) => setTimeout(resolve, seconds * 1000));
    return { status, url, redirect, text };
  });
}

function start(): InstallAttempt {
  const { InstallAttempt: Attempt } =
    require('./InstallAttempt') as typeof import('./InstallAttempt');
  return new Attempt(offer, ({ state }) => {
    if (states.at(-1) !== state) states.push(state);
  });
}

const reports = () =>
  servers
    .received('POST /v1/offers/7/track_click')
    .map(({ params }) => params.click as Record<string, unknown>);
const alerts = () => jest.mocked(Lib.Modals.alert).mock.calls.map(([, title]) => title);

test('the store opens with the address that names the advertiser', async () => {
  lead(store);
  start();
  await answered();
  expect(opened).toEqual([store]);
  expect(states).toEqual(['checking', 'installing']);
  expect(reports()).toMatchObject([{ success: 't', destination: store }]);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(reports()).toHaveLength(1);
  expect(alerts()).toEqual([]);
});

test("without a store app, the store's web page opens", async () => {
  lead(store);
  jest.spyOn(links, 'canOpen').mockImplementation(async (url) => url.startsWith('https'));
  start();
  await answered();
  expect(opened).toEqual(['https://play.google.com/store/apps/details?id=com.words']);
  expect(states.at(-1)).toBe('installing');
});

test('nothing opens when the member leaves while the store is being opened', async () => {
  lead(store);
  let attempt: InstallAttempt | undefined;
  jest.spyOn(links, 'canOpen').mockImplementation(async (url) => {
    attempt?.giveUp();
    return url.startsWith('https');
  });
  attempt = start();
  await answered();
  expect(opened).toEqual([]);
});

test("the offer network follows the link when the phone can't", async () => {
  servers.answer('POST /v1/offers/7/click.json', { destination: store, redirects: ['a', store] });
  lead(null, 'Please wait');
  start();
  await answered();
  expect(opened).toEqual([store]);
  const [report] = reports();
  expect(report).toMatchObject({ success: 't', server_follow: true });
  expect(report?.redirects).toEqual(['https://clicks.example/c', 'Server Help', 'a', store]);
});

test('an offer that refuses the member opens no store', async () => {
  servers.answer('POST /v1/offers/7/click.json', { destination: store });
  lead(null, 'geoLimit', 0, 403);
  start();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(opened).toEqual([]);
  expect(alerts()).toEqual(['App Not Available']);
});

test.each([
  ['another app', 'market://details?id=com.other', '', 0, 'app_store_wrong_app'],
  ['a page without a link', null, 'geoLimit', 20, 'timeout'],
  ['nowhere, according to the offer network', null, 'Please wait', 0, 'appwall'],
  ['a page that never loads', 'https://slow.example', '', 20, 'timeout'],
])('an offer that leads to %s is reported once', async (_case, redirect, text, wait, fail_type) => {
  servers.answer('POST /v1/offers/7/click.json', { destination: null });
  lead(redirect, text);
  start();
  await jest.advanceTimersByTimeAsync(Math.max(0, wait * 1000 - 1));
  if (wait) expect(alerts()).toEqual([]);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(states).toEqual(['checking', 'unavailable']);
  expect(reports()).toMatchObject([{ success: 'f', fail_type }]);
  expect(alerts()).toEqual(['App Not Available']);
  expect(servers.received('GET /v1/offers/7/track_blacklist')).toHaveLength(1);
  expect(opened).toEqual([]);
});

test.each<[string, () => void, wait: number]>([
  ['is down', () => lead(null, '502: temporarily unavailable', 0, 502), 0],
  ['can not be reached', () => {}, 0],
  ['is late', () => lead(store, '', 25), 20],
  [
    'sends an empty response',
    () => {
      servers.answer('POST /v1/offers/7/click.json', {});
      lead(null, 'Please wait');
    },
    0,
  ],
])(
  'while the offer network %s, the offer stays and can be tried again',
  async (_case, begin, wait) => {
    begin();
    start();
    await jest.advanceTimersByTimeAsync(wait * 1000);
    expect(states).toEqual(['checking', 'ready']);
    await jest.advanceTimersByTimeAsync(60_000);
    expect(alerts()).toEqual(['Sorry']);
    expect(reports()).toEqual([]);
    expect(servers.received('GET /v1/offers/7/track_blacklist')).toEqual([]);
    expect(opened).toEqual([]);
  },
);

test('after the member has left, no alert comes and the offer stays', async () => {
  lead(store, '', 5);
  const attempt = start();
  await jest.advanceTimersByTimeAsync(2000);
  attempt.giveUp();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(opened).toEqual([]);
  expect(alerts()).toEqual([]);
  expect(reports()).toMatchObject([{ success: 'f', fail_type: 'timeout' }]);
  expect(servers.received('GET /v1/offers/7/track_blacklist')).toEqual([]);
});
