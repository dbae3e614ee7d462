import { servers } from '../../../test/servers';
import { answered, replaceServices, startServices } from '../../../test/services';

const app = { id: 5, bundle: 'com.words', title: 'Word Harbor', offer: { id: 7 }, actions: [] };

beforeEach(() => {
  jest.useFakeTimers();
});

function start() {
  const services = startServices();
  const Modals = { closeAll: jest.fn(), component: jest.fn() };
  replaceServices({ AppUsage: { counts: () => false }, Modals });
  const { AppLaunchTracker } = services.Lib.Orbexa;
  const count = jest.spyOn(services.Lib.InstallUsage, 'add_daily_usage').mockReturnValue();
  servers.answer('POST /v1/app_sessions.json', { id: 9 });
  return { ...services, AppLaunchTracker, count };
}

test('a timed use has one session and is reported when the time is over', async () => {
  const { AppLaunchTracker, count } = start();
  AppLaunchTracker.launchApp(app, 100);
  AppLaunchTracker.startTimer();
  await jest.advanceTimersByTimeAsync(60_000);
  AppLaunchTracker.startTimer();
  expect(await AppLaunchTracker.timeLeft()).toBe(120);
  await jest.advanceTimersByTimeAsync(130_000);
  expect(await AppLaunchTracker.timeLeft()).toBe(0);

  AppLaunchTracker.complete();
  await answered();
  expect(count.mock.calls).toEqual([[app, 180]]);
  expect(servers.received('POST /v1/app_sessions.json')).toHaveLength(1);
  expect(servers.received('PUT /v1/app_sessions/9.json')).toHaveLength(1);
  expect(AppLaunchTracker.isTracking()).toBe(false);
});

test('a timed use continues after a restart and ends when the member cancels it', async () => {
  const { AppLaunchTracker, count } = start();
  AppLaunchTracker.launchApp(app, 100);
  AppLaunchTracker.startTimer();
  await jest.advanceTimersByTimeAsync(60_000);

  const next = start();
  await next.AppLaunchTracker.init();
  expect(await next.AppLaunchTracker.timeLeft()).toBe(120);
  next.AppLaunchTracker.cancel();
  await answered();
  expect(servers.received('DELETE /v1/app_sessions/9')).toHaveLength(1);
  expect(count).not.toHaveBeenCalled();
  expect(next.Store.get('AppLaunchTracker.trackedApp', () => true)).toBeFalsy();
});
