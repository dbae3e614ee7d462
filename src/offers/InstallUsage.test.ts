import { servers } from '../../test/servers';
import { answered, type Services, startServices } from '../../test/services';
import { InstalledAppModel } from '../lib/InstalledAppModel';
import { TimeHelper } from '../lib/TimeHelper';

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
let Store: Services['Store'];

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib, Trigger, Store } = startServices());
  Lib.Orbexa.Network.installedApps = [app(1), app(2)];
  Trigger.fire('OrbexaNetwork.getInstalledApps.complete');
});

const alerts = () => jest.mocked(Lib.Modals.alert).mock.calls.map(([text]) => text);

test('the time away counts once, and a day of it is reported', async () => {
  const track = jest.spyOn(Lib.Orbexa.Install, 'track_usage').mockResolvedValue();
  servers.answer(sessions, session(5, 1));
  await Lib.InstallUsage.start_usage(app(1));
  jest.setSystemTime(Date.now() + 210_000);
  Trigger.fire('Home.mounted');
  Trigger.fire('App.resume');
  expect(Lib.InstallUsage.get_daily_usage(app(1))).toBe(210);
  expect(track.mock.calls.map(([{ id }, seconds]) => [id, seconds])).toEqual([[1, 210]]);
});

test('the time away is reported later when the list of apps did not come at the start', async () => {
  const track = jest.spyOn(Lib.Orbexa.Install, 'track_usage').mockResolvedValue();
  await Lib.InstallUsage.start_usage(app(1));
  const usable = { ...app(1), campaign_type: 'ongoing_usage' };
  Lib.Orbexa.Network.installedApps = [];
  jest.setSystemTime(Date.now() + 210_000);
  Trigger.fire('App.resume');
  expect(track).not.toHaveBeenCalled();

  Lib.Orbexa.Network.installedApps = [usable];
  Lib.InstallUsage.report_missed();
  expect(track.mock.calls.map(([{ id }, seconds]) => [id, seconds])).toEqual([[1, 210]]);
});

test('a day of use that nobody answered is paid on the next one, and shown only then', async () => {
  const steps = 'POST /v2/actions.json';
  const lists = 'GET /v2/installed_apps.json';
  const usable = { ...app(1), campaign_type: 'ongoing_usage', step_count: 1 };
  const totals = () =>
    servers.received(steps).map(({ params }) => Object(params.action_params).total_usage);
  const list = (total_usage?: number) =>
    servers.answer(lists, { active: [{ ...usable, total_usage }] });
  const shown = () => jest.mocked(Lib.Modals.component).mock.calls.length;
  Lib.Orbexa.Network.installedApps = [usable];
  list();
  servers.answer(steps, '<html>', 200);
  Lib.InstallUsage.add_daily_usage(usable, 200);
  await jest.advanceTimersByTimeAsync(10_000);
  expect([totals(), shown()]).toEqual([[200], 0]);

  jest.setSystemTime(Date.now() + 86_400_000);
  ({ Lib, Trigger, Store } = startServices());
  jest.spyOn(Lib.Member, 'isOnboarding').mockReturnValue(false);
  servers.answer(steps, { status: 'ok' });
  await Lib.Orbexa.Install.index_unthrottled();
  await jest.advanceTimersByTimeAsync(10_000);
  expect([totals(), shown()]).toEqual([[200, 200], 1]);

  // The one day that can be paid today is used up: the next one waits.
  list(200);
  await Lib.Orbexa.Install.index_unthrottled();
  Lib.InstallUsage.add_daily_usage({ ...usable, total_usage: 200 }, 300);
  list(500);
  await jest.advanceTimersByTimeAsync(10_000);
  jest.setSystemTime(Date.now() + 86_400_000);
  await Lib.Orbexa.Install.index_unthrottled();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(totals()).toEqual([200, 200, 500, 500]);
  expect(Store.get('app/usage/owed', [])).toEqual([]);
});

test('the first day of use counts from the way to the store on, and pays once', async () => {
  jest.spyOn(Lib.Member, 'age').mockReturnValue(3);
  const steps = 'POST /v2/actions.json';
  const { offer: words } = app(3);
  servers.answer(steps, { status: 'ok' });
  if (!words) throw new Error('The app has no offer');
  Lib.AppInstall.handleAppInstallStarted(words);
  Trigger.fire('App.pause');
  jest.setSystemTime(Date.now() + 500_000);
  Trigger.fire('App.resume');
  Lib.Orbexa.Usage.onInstallConfirmed(words, { ...app(3), campaign_type: 'ongoing_usage' });
  await jest.advanceTimersByTimeAsync(20_000);
  expect(servers.received(steps)).toHaveLength(1);
  expect(Store.get('app/usage/owed', [])).toEqual([]);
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

test('a session ends when the server knows it no more, and a late answer does not bring it back', async () => {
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

test('what ends a session ends no other', async () => {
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
