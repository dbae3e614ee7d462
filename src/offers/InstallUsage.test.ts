import { servers } from '../../test/servers';
import { answered, type Services, startServices } from '../../test/services';
import { type InstalledApp, InstalledAppModel } from '../lib/records/InstalledAppModel';
import { TimeHelper } from '../lib/time/TimeHelper';

const offer = (id: number) => ({
  id,
  campaign_type: 'ongoing_usage',
  rewarded: true,
  display_title: `App ${id}`,
  app: { android_package_name: `app.${id}` },
});
const app = (id: number) => new InstalledAppModel({ id, offer_id: id, offer: offer(id) });
const session = (id: number, appId: number) => ({
  id,
  installed_app_id: appId,
  installed_app: app(appId),
  target_end_at: TimeHelper.after(1, 'hours').toISOString(),
});
const sessions = 'POST /v1/app_sessions.json';

let Lib: Services['Lib'];
let Trigger: Services['Trigger'];

beforeEach(() => {
  phoneTotal = undefined;
  phoneToday = undefined;
  jest.useFakeTimers({ now: new Date(2026, 2, 10, 12) });
  ({ Lib, Trigger } = startServices());
  servers.answer(actions, { result: {} });
  Lib.Orbexa.Network.installedApps = [app(1), app(2)];
  Trigger.fire('OrbexaNetwork.getInstalledApps.complete');
});

const alerts = () => jest.mocked(Lib.Modals.alert).mock.calls.map(([text]) => text);

const steps = 'POST /v2/actions.json';
const lists = 'GET /v2/installed_apps.json';
const actions = 'GET /v1/actions/today.json';
/** A paid day of use. */
const step = { offer_id: 1, action_type: 'step' };
const totals = () =>
  servers.received(steps).map(({ params }) => Object(params.action_params).total_usage);
const paidApp = (more: InstalledApp = {}) => ({
  ...app(1),
  campaign_type: 'ongoing_usage',
  ...more,
});
const wait = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

/** Opens the app, and returns after some seconds. */
async function use(seconds: number) {
  await Lib.InstallUsage.start_usage(Lib.Orbexa.Install.find_in_cache(1) ?? app(1));
  Trigger.fire('App.pause');
  jest.setSystemTime(Date.now() + seconds * 1000);
  Trigger.fire('App.resume');
  await wait(1);
}

/** Lets the server respond late to reports of use. */
function delaySteps(seconds: number) {
  const { remote } = Lib.Orbexa.Network;
  const { post } = remote;
  jest.spyOn(remote, 'post').mockImplementation(async (path, params) => {
    const response = await post.call(remote, path, params);
    if (steps.endsWith(path)) await new Promise((resolve) => setTimeout(resolve, seconds * 1000));
    return response as never;
  });
}

function delayResponses(milliseconds: number) {
  const { fetch } = globalThis;
  globalThis.fetch = async (...request) => {
    const response = await fetch(...request);
    await new Promise((resolve) => setTimeout(resolve, milliseconds));
    return response;
  };
}

/** Lets the server list the next day that it pays among today's actions. */
const listPayment = () =>
  Trigger.on('Orbexa.usage_tracked', 'test', () =>
    servers.answer(actions, { result: { actions: [step] } }),
  );

/** The seconds that the phone has counted; undefined on a phone that doesn't count. */
let phoneTotal: number | undefined;
/** The seconds that the phone has counted today, if it has also counted some on earlier days. */
let phoneToday: number | undefined;

/** Closes our app and opens it again, for a number of seconds. */
async function restart(days = 0, seconds = 60) {
  const now = Date.now();
  // Fake timers start with a new clock.
  jest.clearAllTimers();
  jest.setSystemTime(now + days * 86_400_000);
  ({ Lib, Trigger } = startServices());
  // Our app loads this service at the start, because it listens to events.
  require('./InstallUsage');
  const { usageStats } =
    require('../platform/usageStats') as typeof import('../platform/usageStats');
  jest.spyOn(usageStats, 'isSupported').mockImplementation(() => phoneTotal !== undefined);
  jest.spyOn(usageStats, 'usage').mockImplementation(async (days) => {
    const seconds = (days ? undefined : phoneToday) ?? phoneTotal ?? 0;
    return [{ packageName: 'app.1', totalTimeInForeground: 1000 * seconds }];
  });
  Lib.Member.current = { id: 1 };
  jest.spyOn(Lib.Member, 'isOnboarding').mockReturnValue(false);
  Lib.Orbexa.Network.init();
  Trigger.fire('App.launch');
  Trigger.fire('Member.loaded');
  Trigger.fire('Home.mounted');
  await wait(seconds);
}

test('the time in the background counts once, and a full day is reported immediately', async () => {
  await use(210);
  Trigger.fire('Home.mounted');
  expect(Lib.InstallUsage.get_daily_usage(app(1))).toBe(210);
  expect(totals()).toEqual([210]);
});

test("the time before the member leaves our app doesn't count as use", async () => {
  await Lib.InstallUsage.start_usage(app(1));
  jest.setSystemTime(Date.now() + 300_000);
  Lib.Lifecycle.appPaused();
  jest.setSystemTime(Date.now() + 20_000);
  // iPhones report this twice, and may sleep before the second report.
  Lib.Lifecycle.appPaused();
  Lib.Lifecycle.appResumed();
  expect(Lib.InstallUsage.get_daily_usage(app(1))).toBe(20);
});

test('on an iPhone, a look at a notification does not stop the clock, but a short use does', async () => {
  const { appState } = require('../platform/appState') as typeof import('../platform/appState');
  Trigger.fire('Home.mounted');
  await Lib.InstallUsage.start_usage(app(1));
  const counted = [
    { state: 'inactive', seconds: 2 },
    { state: 'background', seconds: 20 },
    { state: 'background', seconds: 3600 },
  ].map(({ state, seconds }) => {
    jest.spyOn(appState, 'current').mockReturnValue(state);
    Lib.Lifecycle.appPaused();
    jest.setSystemTime(Date.now() + seconds * 1000);
    Lib.Lifecycle.appResumed();
    return Lib.InstallUsage.get_daily_usage(app(1));
  });
  expect(counted).toEqual([0, 20, 20]);
});

test.each([
  ['during the use', -3_600_000, 0],
  ['only afterwards', 0, -3_600_000],
])(
  "the time in the background counts in full if the phone's clock is set back %s",
  async (_case, during, after) => {
    await Lib.InstallUsage.start_usage(app(1));
    const now = Date.now() + 210_000;
    jest.setSystemTime(now + during);
    Trigger.fire('App.resume');
    expect(Lib.InstallUsage.get_daily_usage(app(1))).toBe(during ? 0 : 210);
    jest.setSystemTime(now + during + after);
    const { adjustClock } =
      require('../lib/server/serverClock') as typeof import('../lib/server/serverClock');
    adjustClock(new Date(now).toUTCString(), Date.now());
    await wait(0);
    expect(Math.abs(Lib.InstallUsage.get_daily_usage(app(1)) - 210)).toBeLessThan(2);
  },
);

test.each<[string, isPaid: boolean, isCounted: boolean, reports: number[]]>([
  ['but the server has counted the day, it is paid once', true, false, [300]],
  ['and the server has not counted the day, it is paid on the next day', false, false, [300, 300]],
  [
    'and the server has not counted the day, a phone that counts use also gets it once',
    false,
    true,
    [300, 300],
  ],
])('when the response to a day of use was lost, %s', async (_case, isPaid, isCounted, reports) => {
  if (isCounted) phoneTotal = 0;
  servers.answer(lists, { active: [paidApp({ bundle: 'app.1' })] });
  await restart();
  if (isCounted) phoneTotal = 300;
  await use(300);
  expect(totals()).toEqual([300]);

  const paid = paidApp({ bundle: 'app.1', total_usage: 300, step_count: 1 });
  if (isPaid) servers.answer(lists, { active: [paid] });
  servers.answer(steps, { status: 'ok' });
  await restart(1);
  servers.answer(lists, { active: [paid] });
  await restart(1);
  expect(totals()).toEqual(reports);
});

test('a late day is paid once if its response was lost, although the phone still counts its use as new', async () => {
  phoneTotal = 0;
  servers.answer(lists, { active: [paidApp({ bundle: 'app.1' })] });
  await restart();
  phoneTotal = 300;
  await use(300);
  await restart(1);
  // The server has paid it. The list of apps comes after today's actions.
  servers.answer(actions, { result: { actions: [step] } });
  await Lib.Orbexa.Network.getTodaysActions_unthrottled();
  Lib.Orbexa.Install.check_for_total_usage_changes();
  servers.answer(lists, {
    active: [paidApp({ bundle: 'app.1', total_usage: 300, step_count: 1 })],
  });
  servers.answer(steps, { status: 'ok' });
  const before = totals().length;
  servers.answer(actions, { result: {} });
  await restart(1);
  await restart(1);
  expect(totals().slice(before)).toEqual([]);
});

test("a day that waits to be paid doesn't take the phone's count of the next one", async () => {
  phoneTotal = 0;
  servers.answer(lists, { active: [paidApp({ bundle: 'app.1' })] });
  await restart();
  phoneTotal = 300;
  await restart();
  phoneTotal = 600;
  await restart(1);
  servers.answer(steps, { status: 'ok' });
  const before = totals().length;
  await restart(1);
  await restart(1);
  expect(totals().slice(before)).toEqual([300, 600]);
});

test.each([
  ['the phone', true],
  ['our app', false],
])(
  "a day of use that shows only the next morning doesn't take the place of that day's use, counted by %s",
  async (_who, isByPhone) => {
    servers.answer(lists, { active: [paidApp({ bundle: 'app.1', step_count: 1 })] });
    servers.answer(steps, { status: 'ok' });
    if (isByPhone) phoneTotal = 0;
    await restart();
    if (isByPhone) [phoneTotal, phoneToday] = [300, 0];
    else await Lib.InstallUsage.start_usage(app(1));
    await restart(1);
    expect(totals()).toHaveLength(1);
    expect(Lib.Orbexa.Usage.canToday(offer(1))).toBe(true);
    if (isByPhone) [phoneTotal, phoneToday] = [600, 300];
    await use(300);
    await wait(60);
    expect(totals()).toHaveLength(1);
    expect(Lib.Orbexa.Usage.canToday(offer(1))).toBe(false);
    await restart(1);
    expect(totals()).toHaveLength(2);
  },
);

test('less than a day of use pays nothing the next morning if the phone counts', async () => {
  phoneTotal = 0;
  servers.answer(lists, { active: [paidApp({ bundle: 'app.1' })] });
  servers.answer(steps, { status: 'ok' });
  await restart();
  [phoneTotal, phoneToday] = [100, 0];
  await use(86_400);
  expect(totals()).toEqual([]);
});

test('if our app counts, short uses on several days make no day together', async () => {
  servers.answer(lists, { active: [paidApp()] });
  servers.answer(steps, { status: 'ok' });
  for (const seconds of [100, 100, 300, 0]) {
    await restart(1);
    if (seconds) await use(seconds);
  }
  expect(totals()).toEqual([500]);
});

test('a short use that began before midnight counts for the new day', async () => {
  servers.answer(lists, { active: [paidApp()] });
  servers.answer(steps, { status: 'ok' });
  jest.setSystemTime(new Date(2026, 2, 10, 23, 58, 30));
  await restart();
  await use(150);
  await use(60);
  expect(totals()).toEqual([210]);
});

test.each<[string, nextList: object, reports: number[]]>([
  ['counts, and is paid later', { active: [paidApp({ bundle: 'app.1' })] }, [300, 600]],
  ['is not paid if the app was removed meanwhile', { inactive: [paidApp()] }, []],
  [
    'is not paid if the app was completed meanwhile',
    { active: [paidApp({ completed_at: '2026-03-11' })] },
    [],
  ],
])("a day on which the member's apps don't load %s", async (_case, nextList, reports) => {
  phoneTotal = 0;
  servers.answer(lists, { active: [paidApp({ bundle: 'app.1' })] });
  servers.answer(steps, { status: 'ok' });
  await restart();
  phoneTotal = 300;
  servers.answer(lists, 'Bad gateway', 502);
  await restart(1);
  expect(totals()).toEqual([]);
  phoneTotal = 600;
  servers.answer(lists, nextList);
  await restart(1);
  await restart(1);
  expect(totals()).toEqual(reports);
});

test("after a day of use, the member's apps are requested less and less often while they don't load", async () => {
  servers.answer(lists, { active: [paidApp()] });
  servers.answer(steps, { status: 'ok' });
  await restart();
  await use(300);
  servers.answer(lists, 'Bad gateway', 502);
  await restart();
  const before = servers.received(lists).length;
  await wait(300);
  expect(servers.received(lists).length - before).toBeLessThan(5);
});

test('days that an earlier version of our app has stored without a date are all paid', async () => {
  const { Store } = require('../lib/Store') as typeof import('../lib/Store');
  const day = () => ({ kind: 'day of use', what: { id: 1 }, since: Date.now(), busyUntil: 1 });
  Store.set('outbox', [day(), day()]);
  servers.answer(lists, { active: [paidApp()] });
  servers.answer(steps, { status: 'ok' });
  await restart();
  servers.answer(lists, { active: [paidApp({ step_count: 1 })] });
  await restart(1);
  await restart(1);
  expect(totals()).toHaveLength(2);
});

test("a day without a connection isn't taken for one that another phone reports", async () => {
  servers.answer(lists, { active: [paidApp()] });
  await restart();
  Lib.Network.info = { type: 'none' };
  await use(300);
  servers.answer(lists, { active: [paidApp({ total_usage: 200, step_count: 1 })] });
  servers.answer(actions, { result: { actions: [step] } });
  servers.answer(steps, { status: 'ok' });
  await restart(1);
  servers.answer(actions, { result: {} });
  const before = totals().length;
  await restart(1);
  expect(totals().slice(before)).toEqual([300]);
});

test("a day that another phone has reported isn't paid again if our app was closed during the use", async () => {
  servers.answer(lists, { active: [paidApp()] });
  servers.answer(steps, { status: 'ok' });
  await restart();
  await Lib.InstallUsage.start_usage(Lib.Orbexa.Install.find_in_cache(1) ?? app(1));
  jest.setSystemTime(Date.now() + 300_000);
  servers.answer(lists, { active: [paidApp({ total_usage: 200, step_count: 1 })] });
  servers.answer(actions, { result: { actions: [step] } });
  await restart();
  const before = totals().length;
  servers.answer(actions, { result: {} });
  await restart(1);
  await restart(1);
  expect(totals().slice(before)).toEqual([]);
});

test.each([
  ['', true],
  [', even if the response to the first one was lost', false],
])("two phones that count use don't report their totals in turn%s", async (_case, isAnswered) => {
  phoneTotal = 0;
  servers.answer(lists, { active: [paidApp({ bundle: 'app.1' })] });
  if (isAnswered) servers.answer(steps, { status: 'ok' });
  await restart();
  phoneTotal = 900;
  await use(900);
  // The other phone has counted less.
  servers.answer(lists, {
    active: [paidApp({ bundle: 'app.1', total_usage: 240, step_count: 1 })],
  });
  servers.answer(steps, { status: 'ok' });
  await restart(1);
  await restart(1);
  expect(totals()).toEqual([900]);
});

test("a day that is paid late doesn't replace the next one", async () => {
  servers.answer(lists, { active: [paidApp()] });
  await restart();
  await use(300);
  servers.answer(steps, { status: 'ok' });
  await restart(1);
  // Today's payment was for yesterday.
  servers.answer(lists, { active: [paidApp({ total_usage: 300, step_count: 1 })] });
  servers.answer(actions, { result: { actions: [step] } });
  await Lib.Orbexa.Network.getTodaysActions_unthrottled();
  await use(300);
  await wait(60);
  expect(totals()).toEqual([300, 300]);
  servers.answer(actions, { result: {} });
  await restart(1);
  await restart(1);
  expect(totals()).toEqual([300, 300, 600]);
});

test('a day is paid later if our app was closed during the use and then has no connection', async () => {
  const list = { active: [paidApp({ step_count: 2 })] };
  servers.answer(lists, list);
  await restart();
  await Lib.InstallUsage.start_usage(Lib.Orbexa.Install.find_in_cache(1) ?? app(1));
  jest.setSystemTime(Date.now() + 300_000);
  servers.silence(lists);
  await restart();
  expect(totals()).toEqual([]);
  servers.answer(lists, list);
  servers.answer(steps, { status: 'ok' });
  await restart(1);
  expect(totals()).toEqual([300]);
});

test('a day is also paid if the server has just paid an earlier one and the response was lost', async () => {
  servers.answer(lists, { active: [paidApp()] });
  await restart();
  await use(300);
  await restart(1);
  Lib.Orbexa.Network.addStep(1);
  await use(300);
  servers.answer(lists, { active: [paidApp({ total_usage: 300, step_count: 1 })] });
  servers.answer(steps, { status: 'ok' });
  const before = totals().length;
  await restart(1);
  expect(totals().slice(before)).toEqual([600]);
});

test('a day is paid once after a lost response, even if the server accepted an earlier one without paying it', async () => {
  servers.answer(lists, { active: [paidApp()] });
  servers.answer(steps, { status: 'ok' });
  await restart();
  await use(300);
  await restart(1);
  servers.silence(steps);
  await use(300);
  servers.answer(lists, { active: [paidApp({ total_usage: 600, step_count: 1 })] });
  servers.answer(steps, { status: 'ok' });
  await restart(1);
  expect(totals()).toEqual([300, 600]);
});

test.each([
  ['', true],
  [', even if the server lists the payment late', false],
])('a pending day and the next one are not reported on the same day%s', async (_case, isListed) => {
  servers.answer(lists, { active: [paidApp()] });
  await restart();
  await use(300);
  jest.setSystemTime(Date.now() + 86_400_000);
  delaySteps(1);
  servers.answer(steps, { status: 'ok' });
  if (isListed) listPayment();
  await use(300);
  await wait(60);
  expect(totals()).toHaveLength(2);
});

/** Uses an app until a few seconds before midnight. The server handles the report only afterwards. */
async function useUntilMidnight() {
  jest.setSystemTime(new Date(2026, 2, 10, 23, 50));
  servers.answer(lists, { active: [paidApp()] });
  servers.answer(steps, { status: 'ok' });
  await restart();
  delaySteps(9);
  jest.setSystemTime(new Date(2026, 2, 10, 23, 54, 55));
  await use(300);
}

test('a day that was reported just before midnight leaves the next day to be paid', async () => {
  await useUntilMidnight();
  servers.answer(lists, { active: [paidApp({ total_usage: 300, step_count: 1 })] });
  await wait(60);
  await use(300);
  await wait(60);
  expect(totals()).toEqual([300, 600]);
  await restart(1);
  expect(totals()).toEqual([300, 600]);
});

test('a day that the server handles after midnight counts for the new day, so the next one is paid later', async () => {
  await useUntilMidnight();
  await wait(6);
  servers.answer(actions, { result: {} });
  await Lib.Orbexa.Network.getTodaysActions();
  servers.answer(actions, { result: { actions: [step] } });
  servers.answer(lists, { active: [paidApp({ total_usage: 300, step_count: 1 })] });
  await wait(60);
  await use(300);
  await wait(60);
  expect(totals()).toEqual([300]);
  servers.answer(actions, { result: {} });
  await restart(1);
  expect(totals()).toEqual([300, 600]);
});

test('a report that waits for its turn while the phone sleeps counts for the day on which it is sent', async () => {
  servers.answer(lists, { active: [paidApp(), { ...paidApp(), ...app(2) }] });
  servers.answer(steps, { status: 'ok' });
  await restart();
  for (const id of [2, 1]) Lib.InstallUsage.set_daily_usage(app(id), 300);
  await wait(1);
  jest.setSystemTime(Date.now() + 86_400_000);
  Trigger.fire('App.resume');
  await wait(10);
  expect(totals()).toHaveLength(2);
  // The server doesn't list the payment yet.
  await use(300);
  await wait(60);
  expect(totals()).toHaveLength(2);
});

test.each([
  ['known', true],
  ['unknown, as after play past midnight', false],
])(
  "a day waits while the server still counts the day before, if today's actions are %s",
  async (_case, isLoaded) => {
    servers.answer(lists, { active: [paidApp()] });
    servers.answer(steps, { status: 'ok' });
    await restart();
    const created_at = TimeHelper.subtract(TimeHelper.midnight(), 1, 'hours').toISOString();
    servers.answer(actions, { result: { actions: [{ ...step, created_at }] } });
    Lib.Orbexa.Network.forgetToday();
    if (isLoaded) await Lib.Orbexa.Network.getTodaysActions_unthrottled();
    await use(300);
    await wait(60);
    // The total may complete a challenge, so it doesn't wait. It must not be paid as a day.
    expect(totals()).toEqual([]);
    const [update] = servers.received('PUT /v1/installed_apps/1.json');
    expect(update?.params).toMatchObject({ installed_app: { total_usage: 300 } });
    servers.answer(actions, { result: {} });
    await restart(1);
    expect(totals()).toEqual([300]);
  },
);

test("a day is paid at once if the server's next day has begun during the use", async () => {
  servers.answer(lists, { active: [paidApp()] });
  servers.answer(steps, { status: 'ok' });
  const created_at = TimeHelper.subtract(TimeHelper.midnight(), 1, 'hours').toISOString();
  await restart();
  servers.answer(actions, { result: { actions: [{ ...step, id: 1, created_at }] } });
  await Lib.Orbexa.Network.getTodaysActions();
  servers.answer(actions, { result: {} });
  await use(300);
  expect(totals()).toEqual([300]);
});

test("a day is paid at once if the server's next day has begun since a short visit", async () => {
  servers.answer(lists, { active: [paidApp()] });
  servers.answer(steps, { status: 'ok' });
  await restart();
  Lib.Orbexa.Network.addStep(1);
  jest.setSystemTime(Date.now() + 6 * 3_600_000);
  await use(300);
  expect(totals()).toEqual([300]);
});

test('use after a paid day is reported even if the member closes our app right after the start', async () => {
  phoneTotal = 0;
  servers.answer(lists, { active: [paidApp({ bundle: 'app.1' })] });
  servers.answer(steps, { status: 'ok' });
  await restart();
  phoneTotal = 300;
  await restart();
  phoneTotal = 400;
  delayResponses(500);
  await restart(0, 3);
  expect(totals()).toEqual([300, 400]);
});

test("a day waits for today's actions, because the server may still count the day before", async () => {
  servers.answer(lists, { active: [paidApp()] });
  servers.answer(steps, { status: 'ok' });
  await restart();
  Lib.Orbexa.Network.forgetToday();
  servers.silence(actions);
  await use(300);
  await wait(300);
  expect(totals()).toEqual([]);
  // The server may not pay for a total that it knows already.
  expect(servers.received('PUT /v1/installed_apps/1.json')).toEqual([]);
  servers.answer(actions, { result: {} });
  await wait(300);
  expect(totals()).toEqual([300]);
});

test('the use that completes a challenge is reported immediately', async () => {
  servers.answer(lists, { active: [paidApp({ bundle: 'app.1', total_usage: 1000 })] });
  servers.answer(steps, { status: 'ok' });
  await restart();
  const usage = { challenge_type: 'app_usage', incremental_usage: 600, start_usage: 1000 };
  Lib.Orbexa.Challenge.setExtended([{ ...usage, app_id: 'app.1' }]);
  await use(170);
  await use(420);
  servers.answer(lists, { active: [paidApp({ bundle: 'app.1', total_usage: 1590 })] });
  await restart(1);
  Lib.Orbexa.Challenge.setExtended([{ ...usage, app_id: 'app.1' }]);
  await use(10);
  // Ten seconds are not enough for a day.
  expect(totals()).toEqual([1590]);
  const updates = servers.received('PUT /v1/installed_apps/1.json').map(({ params }) => params);
  expect(updates).toMatchObject([{ installed_app: { total_usage: 1600 } }]);
});

test('a day of use that began before midnight is paid even if it completes a challenge', async () => {
  servers.answer(lists, { active: [paidApp({ bundle: 'app.1' })] });
  servers.answer(steps, { status: 'ok' });
  await restart();
  const usage = { challenge_type: 'app_usage', incremental_usage: 600, start_usage: 0 };
  Lib.Orbexa.Challenge.setExtended([{ ...usage, app_id: 'app.1' }]);
  await use(50_000);
  expect(totals()).toEqual([50_000]);
});

test('our own count completes no challenge on a phone that counts less', async () => {
  phoneTotal = 1050;
  servers.answer(lists, {
    active: [paidApp({ bundle: 'app.1', total_usage: 1000, opened_at: '2026-03-01' })],
  });
  await restart();
  const usage = { challenge_type: 'app_usage', incremental_usage: 100, start_usage: 1000 };
  Lib.Orbexa.Challenge.setExtended([{ ...usage, app_id: 'app.1' }]);
  await use(170);
  expect(servers.received('PUT /v1/installed_apps/1.json')).toEqual([]);
});

test.each<[string, isIOS: boolean, InstalledApp]>([
  ['an app that was paid before midnight', false, {}],
  ['the same on an iPhone, where our app cannot open others', true, {}],
  ['an app without goals on its fifth day', false, { step_count: 4, confirmed_at: '2026-03-01' }],
])('play past midnight earns the next day: %s', async (_case, isIOS, more) => {
  jest.setSystemTime(new Date(2026, 2, 10, 23, 50));
  const lasting = { ...offer(1), target_usage_days: 14 };
  const played = paidApp({ offer: lasting, ongoing_usage_unlocked: true, ...more });
  servers.answer(lists, { active: [played] });
  servers.answer(steps, { status: 'ok' });
  await restart();
  const { AppAvailability } =
    require('../platform/appAvailability') as typeof import('../platform/appAvailability');
  if (!isIOS) jest.spyOn(AppAvailability, 'launchApp').mockImplementation((_app, open) => open());
  jest.spyOn(Lib.Build, 'isIOS').mockReturnValue(isIOS);
  Lib.Orbexa.Network.addStep(1);

  const { launchInstalledApp } =
    require('./launchInstalledApp') as typeof import('./launchInstalledApp');
  launchInstalledApp(Lib.Orbexa.Install.find_in_cache(1) ?? played);
  await wait(1);
  Trigger.fire('App.pause');
  listPayment();
  jest.setSystemTime(new Date(2026, 2, 11, 0, 15));
  Trigger.fire('App.resume');
  await wait(10);
  expect(totals()).toHaveLength(1);
  expect(Lib.Orbexa.Usage.isPaidToday(played)).toBe(true);
});

test('the first day of use counts from the visit to the store, and pays once', async () => {
  jest.spyOn(Lib.Member, 'age').mockReturnValue(3);
  const { offer: words } = app(3);
  servers.answer(steps, { status: 'ok' });
  if (!words) throw new Error('The app has no offer');
  Lib.Orbexa.Network.installedApps = [app(3)];
  Lib.AppInstall.handleAppInstallStarted(words);
  Trigger.fire('App.pause');
  jest.setSystemTime(Date.now() + 500_000);
  Trigger.fire('App.resume');
  Lib.Orbexa.Usage.onInstallConfirmed(words, { ...app(3), campaign_type: 'ongoing_usage' });
  await wait(20);
  expect(totals()).toHaveLength(1);
});

test('the time in the store is no use if the phone counts, even before the member allows access', async () => {
  phoneTotal = 0;
  await restart();
  Lib.AppUsage.permitted = false;
  Lib.AppInstall.handleAppInstallStarted(offer(1));
  Trigger.fire('App.pause');
  jest.setSystemTime(Date.now() + 7_200_000);
  Trigger.fire('App.resume');
  Lib.Orbexa.Usage.onInstallConfirmed(offer(1), app(1));
  expect(Lib.InstallUsage.get_total_usage(app(1))).toBe(0);
});

test("the first use of a new app doesn't take the place of the next day's if the install is confirmed only then", async () => {
  servers.answer(lists, { active: [paidApp()] });
  servers.answer(steps, { status: 'ok' });
  await restart();
  Lib.AppInstall.handleAppInstallStarted(offer(1));
  Trigger.fire('App.pause');
  jest.setSystemTime(Date.now() + 86_400_000);
  Trigger.fire('App.resume');
  Lib.Orbexa.Usage.onInstallConfirmed(offer(1), paidApp());
  await use(300);
  await restart(1);
  expect(totals()).toHaveLength(2);
});

test('an app opens within three seconds, whatever the server does', async () => {
  servers.answer(sessions, { error: 'Down' });
  await expect(Lib.InstallUsage.start_usage(app(1))).resolves.toBe(true);
  expect(Lib.InstallUsage.app_session_active()).toBeUndefined();

  jest.spyOn(Lib.Orbexa.Network, 'createAppSession').mockReturnValue(new Promise(() => {}));
  const start = Lib.InstallUsage.start_usage(app(1));
  await jest.advanceTimersByTimeAsync(3000);
  await expect(start).resolves.toBe(true);
});

test('one app is used at a time, unless it can earn nothing more today', async () => {
  servers.answer(sessions, session(5, 1));
  await Lib.InstallUsage.start_usage(app(1));
  await expect(Lib.InstallUsage.start_usage(app(2))).resolves.toBe(false);
  expect(alerts()).toEqual([
    expect.stringMatching(
      /^Hey it looks like you've installed App 1, please use this app until to/,
    ),
  ]);
  jest.spyOn(Lib.Orbexa.Usage, 'canToday').mockReturnValue(false);
  await expect(Lib.InstallUsage.start_usage(app(2))).resolves.toBe(true);
});

test("a session ends when the server no longer has it, and a late response doesn't restore it", async () => {
  servers.answer(sessions, session(5, 1));
  servers.answer('GET /v1/app_sessions/in_progress.json', session(5, 1));
  servers.answer('DELETE /v1/app_sessions/5', { error: 'Not found' }, 404);
  await Lib.InstallUsage.start_usage(app(1));
  const check = Lib.InstallUsage.check_for_app_session();
  Lib.InstallUsage.complete_app_session(1);
  await check;
  expect(Lib.InstallUsage.app_session_active()).toBeUndefined();

  await Lib.InstallUsage.start_usage(app(1));
  await Lib.InstallUsage.delete_app_session();
  expect(Lib.InstallUsage.app_session_active()).toBeUndefined();
});

test("ending a session doesn't end another one", async () => {
  servers.answer(sessions, session(5, 1));
  servers.answer('DELETE /v1/app_sessions/5', { status: 'ok' });
  await Lib.InstallUsage.start_usage(app(1));
  const end = Lib.InstallUsage.delete_app_session(5);
  servers.answer(sessions, session(6, 1));
  await Promise.all([Lib.InstallUsage.start_usage(app(1)), end, answered()]);
  Lib.InstallUsage.complete_app_session(2);
  expect(Lib.InstallUsage.app_session_active()?.id).toBe(6);
  Lib.InstallUsage.complete_app_session(1);
  expect(Lib.InstallUsage.app_session_active()).toBeUndefined();
});
