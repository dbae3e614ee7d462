import { servers } from '../../test/servers';
import { answered, type Services, startServices } from '../../test/services';
import type { RouteObject } from '../lib/handles';
import { type InstalledApp, InstalledAppModel } from '../lib/records/InstalledAppModel';
import type { Offer } from '../lib/records/OfferModel';

const plain: Offer = {
  id: 7,
  campaign_type: 'ongoing_usage',
  rewarded: true,
  display_title: 'Word Harbor',
  app: { android_package_name: 'com.words' },
};

let Lib: Services['Lib'];

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib } = startServices());
});

/** Gives the member an install of the offer, and a day of use that was paid today. */
async function setUp(offer: Offer, app?: InstalledApp, isPaidToday = false) {
  const step = { offer_id: 7, action_type: 'step' };
  const installs = Array(5).fill({ campaign_type: 'ongoing_usage' });
  servers.answer('GET /v1/actions/today.json', {
    result: { installs, actions: isPaidToday ? [step] : [] },
  });
  Lib.Orbexa.Network.getTodaysActions();
  await answered();
  const install = { id: 1, offer_id: 7, bundle: 'com.words', offer, ...app };
  Lib.Orbexa.Network.installedApps = app ? [new InstalledAppModel(install)] : [];
}

const bonuses = [{ id: 1 }];
const confirmed_at = '2026-03-01';

interface Case {
  offer?: Offer;
  app?: InstalledApp;
  isPaidToday?: boolean;
}

test.each<[string, boolean, Case]>([
  ['a sixth app of the day', false, {}],
  ['an app that is not paid by days', true, { offer: { campaign_type: 'cpi' } }],
  ['an offer without points', true, { offer: { rewarded: false } }],
  ['an installed app without a paid day', true, { app: { step_count: 0 }, isPaidToday: true }],
  ['an installed app without a count', true, { app: {} }],
  ['a second day of use on the same day', false, { app: { step_count: 1 }, isPaidToday: true }],
  [
    'an app that pays for its install, again',
    true,
    { offer: { campaign_type: 'cpi' }, app: { step_count: 2 }, isPaidToday: true },
  ],
  ['a fourth day with goals', true, { app: { step_count: 3, bonuses } }],
  ['a fourth day without goals', false, { app: { step_count: 3 } }],
  [
    'a fourth day without goals, where more days are paid',
    true,
    { offer: { target_usage_days: 14 }, app: { step_count: 3 } },
  ],
  ['a fifth day without approval', false, { app: { step_count: 4, bonuses } }],
  ['a fifth day', true, { app: { step_count: 4, bonuses, confirmed_at } }],
  ['a finished app', false, { app: { step_count: 1, completed_at: '2026-03-01' } }],
])('%s can earn today: %s', async (_case, expected, { offer, app, isPaidToday }) => {
  const changed = { ...plain, ...offer };
  await setUp(changed, app, isPaidToday);
  expect(Lib.Orbexa.Usage.canToday(changed)).toBe(expected);
});

const unlocking = [{ title: 'Reach level 5', unlocks_ongoing_usage: true }];
const completed_at = '2026-03-01';

test.each<[string, string, InstalledApp, isRemoved: boolean]>([
  ['Use it NOW!', 'launch', { step_count: 1 }, false],
  ['Use again tomorrow.', 'launch', { step_count: 1, title: 'paid' }, false],
  ['Reach level 5', 'launch', { has_postback: true, bonuses: unlocking }, false],
  ['Done for Today!', 'finish', { completed_at }, false],
  ['Use it NOW!', 'launch', { completed_at, bundle: 'com.extended' }, false],
  ['Customer Support', 'support', { step_count: 3, completed_at }, false],
  ['Customer Support', 'support', {}, true],
])('an installed app offers: %s (%s)', async (label, press, app, isRemoved) => {
  await setUp(plain, app, app.title === 'paid');
  const challenge = { app_id: 'com.extended', challenge_type: 'app_usage', incremental_usage: 600 };
  Lib.Orbexa.Challenge.setExtended([challenge]);
  const { installedAppState } =
    require('./installedAppState') as typeof import('./installedAppState');
  expect(installedAppState({ offer: plain, ...app }, isRemoved)).toMatchObject({ label, press });
});

test.each<[string, RouteObject, number]>([
  ['its own screen', { name: 'offer_detail', params: { offer: plain } }, 1],
  ['its own screen, opened by a link', { name: 'offer', params: { offer_id: '7' } }, 1],
  ['that of another offer', { name: 'offer', params: { offer: { id: 8 } } }, 0],
  ['a form', { name: 'user_settings' }, 0],
])('an offer whose app is missing closes only its own screen: %s', async (_case, route, times) => {
  Lib.Router.getNavStack = () => [{ name: 'home' }, route];
  servers.answer('POST /v2/installed_apps/1/uninstall', { status: 'ok' });
  await Lib.Orbexa.Usage.onAppMissing({ id: 1, offer: plain });
  expect(Lib.Router.back).toHaveBeenCalledTimes(times);
});
