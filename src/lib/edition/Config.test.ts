import { servers } from '../../../test/servers';
import { startServices } from '../../../test/services';

const runtime = 'GET /programs//config/runtime.json';

/** Starts the app on the same phone. */
function start({ local = {}, debug = false } = {}) {
  const { Lib, Trigger } = startServices({ debug });
  const loaded = jest.fn();
  Trigger.on('Config.loaded', 'test', loaded);
  return { Config: Lib.Config, loaded, ready: Lib.Config.init(local) };
}

beforeEach(() => jest.useFakeTimers());

test("the settings of the last run are used until the server's arrive", async () => {
  const mobile_app = { min_version: '9.0.0' };
  servers.answer(runtime, {
    a: 1,
    b: 1,
    list: [1, 2],
    system_maintenance: 'Back soon',
    mobile_app,
  });
  const first = start();
  expect(first.Config.ready()).toBe(false);
  await first.ready;

  servers.answer(runtime, { b: 2, list: [3] });
  const next = start();
  expect(next.Config.ready()).toBe(true);
  expect(next.Config.val('system_maintenance')).toBe('Back soon');
  await jest.advanceTimersByTimeAsync(0);
  expect(next.loaded).toHaveBeenCalledTimes(1);
  // The maintenance is over, and all versions of the app are accepted again.
  const over = { system_maintenance: null, mobile_app: null };
  expect(next.Config.values).toEqual({ a: 1, b: 2, list: [3], ...over });
});

test('a damaged section does not replace the known one, also not for the next start', async () => {
  servers.answer(runtime, { features: { fullstory: true }, a: 1 });
  await start().ready;
  servers.answer(runtime, { features: null, a: 2 });
  await start().ready;
  await jest.advanceTimersByTimeAsync(0);
  expect(start().Config.values).toMatchObject({ features: { fullstory: true }, a: 2 });
});

test.each([
  ['an error', { error: 'no' }, 500],
  ['something else', ['no'], 200],
])('the app starts without settings when the server sends %s', async (_name, body, status) => {
  servers.answer(runtime, body, status);
  const { Config, loaded, ready } = start();
  await ready;
  expect(loaded).not.toHaveBeenCalled();
  expect(Config.values).toEqual({});
  expect(Config.isFeatureEnabled('anything')).toBe(false);
});

test('the app gives up waiting for a slow server, but still uses its response', async () => {
  servers.answer(runtime, { a: 1 });
  const serve = globalThis.fetch;
  globalThis.fetch = async (...call) => {
    await new Promise((resolve) => setTimeout(resolve, 12_000));
    return serve(...call);
  };
  const { Config, loaded, ready } = start();
  await jest.advanceTimersByTimeAsync(10_000);
  await ready;
  expect(loaded).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(2_000);
  expect(Config.val('a')).toBe(1);
});

test('the first settings are requested until they come', async () => {
  servers.answer(runtime, { error: 'no' }, 500);
  await start().ready;
  servers.answer(runtime, { features: {} });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(servers.received(runtime)).toHaveLength(2);

  servers.answer(runtime, { error: 'no' }, 500);
  await start().ready;
  await jest.advanceTimersByTimeAsync(60_000);
  expect(servers.received(runtime)).toHaveLength(3);
});

test.each([
  [true, true],
  [false, false],
])('only debug builds use the settings of the build itself: debug %s', async (debug, enabled) => {
  servers.answer(runtime, { features: { fullstory: false } });
  const { Config, ready } = start({ local: { features: { fullstory: true } }, debug });
  await ready;
  expect(Config.isFeatureEnabled('fullstory')).toBe(enabled);
});

test('a value of this platform replaces the common one', () => {
  const { Config } = start();
  Config.cache({
    point_values: { daily_goal: 1, 'android-daily_goal': 2, recruit: 3, 'android-recruit': 0 },
    zendesk: { A_id: 'short', 'ios-id': 'other' },
    facebook: { banner: 4 },
    features: { off: { enabled: false }, on: { enabled: true }, bare: 1 },
  });
  const paths = ['point_values.daily_goal', 'point_values.recruit', 'zendesk.id', 'a.b.c'];
  expect(paths.map((path) => Config.val(path))).toEqual([2, 3, 'short', undefined]);
  expect(Config.val('facebookads.banner')).toBe(4);
  expect(['off', 'on', 'bare'].map(Config.isFeatureEnabled)).toEqual([false, true, true]);
});
