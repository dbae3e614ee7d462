import { startServices } from '../../test/services';

beforeEach(() => jest.useFakeTimers());

/** Starts the app's script on the same phone. */
function start() {
  const services = startServices();
  return { ...services, ...(require('./restart') as typeof import('./restart')) };
}

test('the link of the start counts as left until the home is there again, and not for the next start', () => {
  const link = { name: 'more' };
  const folded = start();
  folded.Trigger.fire('Home.mounted');
  folded.restart();
  const unfolded = start();
  expect(unfolded.wasLeft(link)).toBe(true);
  unfolded.restart();
  expect(start().wasLeft(link)).toBe(true);
  expect(start().wasLeft(link)).toBe(false);
});

test('the time in our app before a restart does not count as use of an app that is being installed', () => {
  const { Lib, Store, Trigger, restart } = start();
  Store.set('App.paused_at', Date.now());
  Lib.AppInstall.handleAppInstallStarted({ id: 7 });
  Trigger.fire('Home.mounted');
  jest.advanceTimersByTime(30 * 60_000);
  restart();
  const { AppInstall } = start().Lib;
  AppInstall.init();
  expect(AppInstall.secondsAway(7)).toBe(0);
});
