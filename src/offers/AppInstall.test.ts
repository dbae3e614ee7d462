import { servers } from '../../test/servers';
import { type Services, startServices } from '../../test/services';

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
const onPhone = new Set<string>();
const fork = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib } = startServices());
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
  servers.answer(creation, { status: 'ok', result: { id: 9 } });
});

const pending = () => Lib.AppInstall.getStartedAppInstalls().map(({ ad }) => ad.id);
const created = () => servers.received(creation).map(({ params }) => params.offer_id);

test('all installs are confirmed, also after a lost connection, and one that starts meanwhile stays', async () => {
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

test('back from the store, each missing app is asked about once', async () => {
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

test('only a later run brings the member back to an install', async () => {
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

test('an iPhone does not tell what is on it: the server is asked about each install, and the first use counts', async () => {
  jest.spyOn(Lib.Build, 'isIOS').mockReturnValue(true);
  jest.spyOn(Lib.Build, 'isAndroid').mockReturnValue(false);
  const track = jest.spyOn(Lib.Event, 'track').mockReturnValue();
  const onIPhone = (id: number) => ({ ...first, id, app: { itunes_id: id } });
  const installed = onIPhone(2);
  for (const offer of [onIPhone(1), installed]) Lib.AppInstall.handleAppInstallStarted(offer);
  Lib.Orbexa.Install.startedAt = new Date();
  Lib.Member.current = { id: 1, account_age: 2 };
  jest.setSystemTime(Date.now() + 360_000);
  const app = { id: 9, offer_id: 2, offer: installed, opened_at: '2026-03-01' };
  servers.answer('GET /v2/installed_apps.json', { active: [app] });
  await Lib.AppInstall.askAboutMissingApp();
  expect(pending()).toEqual([1]);
  expect(track.mock.calls.map(([event]) => event)).toContain('orbexa_install');
  expect(fork).not.toHaveBeenCalled();

  await jest.advanceTimersByTimeAsync(5000);
  const steps = servers.received('POST /v2/actions.json');
  expect(steps.map(({ params }) => Object(params.action_params).total_usage)).toEqual([300]);
});
