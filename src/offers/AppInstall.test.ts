import { servers } from '../../test/servers';
import { answered, type Services, startServices } from '../../test/services';

const offers = [1, 2, 3].map((id) => ({
  id,
  campaign_type: 'ongoing_usage',
  display_title: `App ${id}`,
  app: { android_package_name: `app.${id}` },
}));
const [first, second, third] = offers as [Offer, Offer, Offer];
type Offer = (typeof offers)[0];

const creation = 'POST /v1/installed_apps.json';
let Lib: Services['Lib'];
let Trigger: Services['Trigger'];
const onPhone = new Set<string>();
const fork = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib, Trigger } = startServices());
  Lib.AppInstall;
  Object.assign(Lib.Modals, { fork });
  fork.mockClear();
  onPhone.clear();
  const { AppAvailability } =
    require('../platform/appAvailability') as typeof import('../platform/appAvailability');
  jest
    .spyOn(AppAvailability, 'checkInstalled')
    .mockImplementation((app, onInstalled, onMissing) =>
      onPhone.has(app) ? onInstalled() : onMissing(),
    );
  jest
    .spyOn(AppAvailability, 'listApps')
    .mockImplementation((callback) =>
      callback([...onPhone].map((packageName) => ({ packageName }))),
    );
  servers.answer(creation, { status: 'ok', result: { id: 9 } });
});

const pending = () => Lib.AppInstall.getStartedAppInstalls().map(({ ad }) => ad.id);
const created = () => servers.received(creation).map(({ params }) => params.offer_id);

test('all installs are confirmed, even after a lost connection, and a new one stays in the list', async () => {
  for (const offer of [first, second]) Lib.AppInstall.handleAppInstallStarted(offer);
  onPhone.add('app.1').add('app.2');
  servers.silence(creation);
  await Lib.AppInstall.checkForInstallCompletion();
  expect([pending(), created()]).toEqual([
    [1, 2],
    [1, 2],
  ]);

  servers.answer(creation, { status: 'ok', result: { id: 9 } });
  const check = Lib.AppInstall.checkForInstallCompletion();
  Lib.AppInstall.handleAppInstallStarted(third);
  await check;
  expect([pending(), created()]).toEqual([[3], [1, 2, 1, 2]]);
  expect(fork).not.toHaveBeenCalled();
});

test.each<[string, unknown, number, isDecided: boolean]>([
  ['an expired sign-in', { error: 'Sign in' }, 401, false],
  ['too many requests', { error: 'Slow down' }, 429, false],
  ['the page of a wireless network', '<html>Welcome!</html>', 200, false],
  ['null', null, 200, false],
  ['a refusal', { status: 'error', result: 'no such offer' }, 404, true],
])('an install whose confirmation returns %s', async (_case, body, status, isDecided) => {
  const isFree = jest.fn();
  Trigger.on('app_install_cancelled', 'test', isFree);
  onPhone.add('app.1');
  Lib.AppInstall.handleAppInstallStarted(first);
  servers.answer(creation, body, status);
  await Lib.AppInstall.checkForInstallCompletion();
  expect(pending()).toEqual(isDecided ? [] : [1]);
  expect(isFree).toHaveBeenCalledTimes(isDecided ? 1 : 0);
  expect(Lib.Modals.alert).toHaveBeenCalledTimes(isDecided ? 1 : 0);
});

test('after the return from the store, the member is asked once about each missing app', async () => {
  for (const offer of [first, second]) Lib.AppInstall.handleAppInstallStarted(offer);
  for (let time = 0; time < 4; time++) await Lib.AppInstall.askAboutMissingApp();
  expect(fork.mock.calls.map(([, text]) => text)).toEqual([
    "We see that you didn't finish installing 'App 1'. Why not?",
    "We see that you didn't finish installing 'App 2'. Why not?",
  ]);
  expect(pending()).toEqual([1, 2]);

  const [, , options] = fork.mock.calls[0];
  options[0].callback();
  expect(pending()).toEqual([2]);
  jest.advanceTimersByTime(86_400_000);
  expect(pending()).toEqual([]);
});

test('an app on the phone is confirmed right at the start, even if the member comes back after days', async () => {
  for (const offer of [first, second]) Lib.AppInstall.handleAppInstallStarted(offer);
  onPhone.add('app.1');
  jest.setSystemTime(Date.now() + 3 * 86_400_000);
  Lib.AppInstall.init();
  await Lib.Orbexa.Install.index();
  await answered();
  expect(created()).toEqual([1]);
  expect(fork).not.toHaveBeenCalled();
});

test("while the server doesn't respond, an install is confirmed less and less often", async () => {
  onPhone.add('app.1');
  Lib.AppInstall.handleAppInstallStarted(first);
  servers.silence(creation);
  Lib.AppInstall.init();
  await jest.advanceTimersByTimeAsync(300_000);
  expect(created().length).toBeLessThan(8);
  servers.answer(creation, { status: 'ok', result: { id: 9 } });
  Trigger.fire('App.resume');
  await answered();
  expect(pending()).toEqual([]);
});

test('the offer of an install is reopened only after a restart', async () => {
  const opened = () => jest.mocked(Lib.Router.goto).mock.calls.map(([route]) => route as string);
  Lib.AppInstall.handleAppInstallStarted(first);
  Lib.AppInstall.init();
  jest.advanceTimersByTime(1000);
  expect(opened()).toEqual([]);

  ({ Lib } = startServices());
  Lib.AppInstall.init();
  jest.advanceTimersByTime(1000);
  expect(opened()).toEqual(['offer']);
});

describe('on an iPhone, the server confirms installs, and the first use counts', () => {
  const onIPhone = (id: number) => ({ ...first, id, app: { itunes_id: id } });
  const installed = onIPhone(2);
  const app = { id: 9, offer_id: 2, offer: installed, opened_at: '2026-03-01' };
  const know = () => servers.answer('GET /v2/installed_apps.json', { active: [app] });

  test.each(['at the return', 'later'])('when it knows of the install %s', async (time) => {
    jest.spyOn(Lib.Build, 'isIOS').mockReturnValue(true);
    jest.spyOn(Lib.Build, 'isAndroid').mockReturnValue(false);
    const track = jest.spyOn(Lib.Event, 'track').mockReturnValue();
    for (const offer of [onIPhone(1), installed]) Lib.AppInstall.handleAppInstallStarted(offer);
    Lib.Member.current = { id: 1, account_age: 2 };
    Trigger.fire('App.pause');
    jest.setSystemTime(Date.now() + 360_000);
    if (time === 'at the return') know();
    Trigger.fire('App.resume');
    await answered();
    expect(servers.received('GET /v2/installed_apps.json')).toHaveLength(1);
    if (time === 'later') {
      expect(pending()).toEqual([1, 2]);
      jest.setSystemTime(Date.now() + 3_600_000);
      know();
      await Lib.Orbexa.Install.index_unthrottled();
      await Lib.AppInstall.checkForInstallCompletion();
    }
    expect(pending()).toEqual([1]);
    expect(track.mock.calls.filter(([event]) => event === 'orbexa_install')).toHaveLength(1);
    expect(fork).not.toHaveBeenCalled();

    await jest.advanceTimersByTimeAsync(5000);
    const steps = servers.received('POST /v2/actions.json');
    expect(steps.map(({ params }) => Object(params.action_params).total_usage)).toEqual([300]);
  });
});

test('an install of days ago that only the server knows is found once its list has arrived', async () => {
  Lib.AppInstall.handleAppInstallStarted(first);
  jest.setSystemTime(Date.now() + 3 * 86_400_000);
  const found = jest.spyOn(Lib.Orbexa.Usage, 'onInstallFound');
  Lib.AppInstall.init();
  await answered();
  servers.answer('GET /v2/installed_apps.json', { active: [{ id: 9, offer_id: 1, offer: first }] });
  await Lib.Orbexa.Install.index_unthrottled();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(found).toHaveBeenCalledTimes(1);
});

test("a stored install without its offer doesn't affect the others", () => {
  const insertedTime = Date.now() / 1000;
  const stored = [null, 5, { insertedTime }, { insertedTime, ad: first }];
  const { keyValueStorage } =
    require('../platform/keyValueStorage') as typeof import('../platform/keyValueStorage');
  keyValueStorage.set('inProgressAppInstalls', JSON.stringify(stored));
  expect(pending()).toEqual([1]);
});
