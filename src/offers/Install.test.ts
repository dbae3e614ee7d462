import { servers } from '../../test/servers';
import { answered, type Services, startServices } from '../../test/services';

const offer = {
  id: 7,
  campaign_type: 'ongoing_usage',
  rewarded: true,
  display_title: 'Word Harbor',
  app: { android_package_name: 'com.words' },
};
const words = {
  id: 1,
  offer_id: 7,
  offer,
  bundle: 'com.words',
  campaign_type: 'ongoing_usage',
  opened_at: '2026-03-01',
  total_usage: 500,
  step_count: 1,
  daily_points: 1000,
};
const lists = 'GET /v2/installed_apps.json';
const steps = 'POST /v2/actions.json';

let Lib: Services['Lib'];

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib } = startServices());
  servers.answer(lists, { active: [words], inactive: [] });
  servers.answer('GET /v1/actions/today.json', { result: { installs: [words], actions: [] } });
  servers.answer(steps, { status: 'ok' });
});

const ids = () => Lib.Orbexa.Network.installedApps.map(({ id }) => id);

test.each([
  ['an outage', { error: 'Down' }, 502],
  ['an error', { error: 'No such member' }, 200],
  ['an HTML page', '<html>', 200],
])("the installed apps and today's actions stay after %s", async (_case, body, status) => {
  Lib.Orbexa.Network.refresh_cache();
  await answered();
  servers.answer(lists, body, status);
  servers.answer('GET /v1/actions/today.json', body, status);
  await jest.advanceTimersByTimeAsync(10_000);
  Lib.Orbexa.Network.refresh_cache();
  await answered();
  expect(ids()).toEqual([1]);
  expect(Lib.Orbexa.Network.todaysActions().installs).toHaveLength(1);
});

test('the points for an install appear without an event from the server', async () => {
  servers.answer('POST /v1/installed_apps.json', { status: 'ok', result: words });
  servers.answer('GET /api/v2/member/attributes.json', { id: 1, player_id: 11, points: 500 });
  await Lib.Orbexa.Install.create(offer);
  await answered();
  expect(Lib.Member.current.points).toBe(500);
});

test("a list that was requested before an install doesn't remove it", async () => {
  servers.answer('POST /v1/installed_apps.json', { status: 'ok', result: words });
  const { Install } = Lib.Orbexa;
  let response = (_answer: Awaited<ReturnType<typeof Install.remote.get>>) => {};
  jest.spyOn(Install.remote, 'get').mockReturnValue(
    new Promise((resolve) => {
      response = resolve;
    }),
  );
  const list = Install.index_unthrottled();
  await Install.create(offer);
  response({ body: { active: [] }, failed: false });
  await list;
  expect(ids()).toEqual([1]);
});

test('a list that was requested before a change updates everything else', async () => {
  const { Install } = Lib.Orbexa;
  servers.answer(lists, { active: [words] });
  await Install.index_unthrottled();
  servers.answer(lists, { active: [{ ...words, total_usage: 0, step_count: 2 }] });
  const list = Install.index_unthrottled();
  Install.updateCache(words, { total_usage: 300 });
  await list;
  expect(Install.find_in_cache(words.id)).toMatchObject({ total_usage: 300, step_count: 2 });
});

test("an install that is confirmed after an account switch doesn't go to the new account", async () => {
  servers.answer('POST /v1/installed_apps.json', { status: 'ok', result: words });
  const install = Lib.Orbexa.Install.create(offer);
  Lib.Member.current = { id: 2 };
  expect(await install).toBeUndefined();
  expect(ids()).toEqual([]);
});

test('the first opening of an app is reported once, even if a list is outdated', async () => {
  const { Install } = Lib.Orbexa;
  const track = jest.spyOn(Lib.Event, 'track').mockReturnValue();
  const unopened = { ...words, opened_at: null };
  servers.answer(lists, { active: [unopened] });
  await Install.index_unthrottled();
  const late = Install.index_unthrottled();
  Install.opened(unopened);
  await late;
  Install.opened(unopened, true);
  expect(track.mock.calls.map(([event]) => event)).toEqual(['install_first_open', 'orbexa_open']);
});

test('a first opening that the server refuses is reported once', async () => {
  const { Install } = Lib.Orbexa;
  const unopened = { ...words, opened_at: null };
  servers.answer(lists, { active: [unopened] });
  servers.answer('PUT /v1/installed_apps/1.json', { status: 'error' }, 422);
  for (let pass = 0; pass < 3; pass++) {
    await Install.index_unthrottled();
    Install.opened(unopened, true);
    await answered();
  }
  expect(servers.received('PUT /v1/installed_apps/1.json')).toHaveLength(1);
});

describe('a day of use', () => {
  const countOnPhone = (seconds: number) => {
    const { usageStats } =
      require('../platform/usageStats') as typeof import('../platform/usageStats');
    const entry = { packageName: 'com.words', totalTimeInForeground: seconds * 1000 };
    jest.spyOn(usageStats, 'isSupported').mockReturnValue(true);
    jest.spyOn(usageStats, 'usage').mockResolvedValue([entry]);
  };
  const sent = () =>
    servers.received(steps).map(({ params }) => Object(params.action_params).total_usage);
  const alerts = () => jest.mocked(Lib.Modals.alert).mock.calls.length;

  test.each([
    ['once when it was accepted', { status: 'ok' }, [800], 0],
    ['once more when it was refused', { status: 'error' }, [800, 800], 1],
  ])('is reported %s, until there is more use', async (_case, body, reports, told) => {
    jest.spyOn(Lib.Member, 'isOnboarding').mockReturnValue(false);
    servers.answer(steps, body);
    countOnPhone(800);
    for (let pass = 0; pass < 10; pass++) {
      Lib.Orbexa.Network.refresh_cache();
      await jest.advanceTimersByTimeAsync(11_000);
    }
    expect([sent(), alerts()]).toEqual([reports, told]);
    expect(Lib.Modals.component).toHaveBeenCalledTimes(1 - told);
    countOnPhone(1200);
    Lib.Orbexa.Network.refresh_cache();
    await jest.advanceTimersByTimeAsync(11_000);
    expect(sent().at(-1)).toBe(1200);
  });

  test('also counts in an app that pays for an action', async () => {
    const campaign_type = 'cpa';
    const app = { ...words, campaign_type, offer: { ...offer, campaign_type } };
    servers.answer(lists, { active: [app] });
    countOnPhone(800);
    Lib.Orbexa.Network.refresh_cache();
    await jest.advanceTimersByTimeAsync(11_000);
    expect(sent()).toEqual([800]);
  });

  // Our app adds its own count to the server's total.
  test.each<[string, number]>([
    ['the phone', 800],
    ['the app', 1300],
  ])('that %s has counted is reported again after an outage', async (counter, total) => {
    servers.answer(steps, {}, 503);
    Lib.Orbexa.Network.refresh_cache();
    await answered();
    if (counter === 'the phone') countOnPhone(800);
    else Lib.InstallUsage.add_daily_usage(words, 800);
    await jest.advanceTimersByTimeAsync(11_000);
    Lib.Orbexa.Network.refresh_cache();
    await jest.advanceTimersByTimeAsync(60_000);
    expect(sent().slice(0, 2)).toEqual([total, total]);
    expect(alerts()).toBe(0);
  });
});

test("after a restart, a member with apps isn't treated as new, unless the list is empty", async () => {
  const hasApps = () => Lib.CheckPoints.has_installed_apps();
  expect(hasApps()).toBe(false);
  await Lib.Orbexa.Install.index_unthrottled();
  ({ Lib } = startServices());
  expect(hasApps()).toBe(true);

  servers.answer(lists, {});
  await Lib.Orbexa.Install.index_unthrottled();
  expect(hasApps()).toBe(true);
  servers.answer(lists, { inactive: [words] });
  await Lib.Orbexa.Install.index_unthrottled();
  expect(Lib.Orbexa.Install.isInactive(words)).toBe(true);
  servers.answer(lists, { active: [], inactive: [] });
  await Lib.Orbexa.Install.index_unthrottled();
  expect(hasApps()).toBe(false);
});
