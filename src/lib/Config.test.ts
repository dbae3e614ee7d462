/*
 * Checks when the app may start and which settings count then: those of the last run, the server's
 * or the build's own. Each `startApp` loads the modules afresh, so a second call within a test
 * acts as the next launch. Requests stay open until the test calls `answer`, and fake timers take
 * the place of waiting.
 */
import type { OnError, OnReply } from './RestClient';

/** A fresh run of the app on the same phone, with the server's answers in the test's hands. */
function startApp({ debug = false } = {}) {
  // Has to come before the `require` calls: modules loaded earlier would carry their state from
  // one run into the next. That is why the import at the top brings in types only.
  jest.resetModules();
  const { Build } = require('./Build') as typeof import('./Build');
  const { Config } = require('./Config') as typeof import('./Config');
  const { Remote } = require('./Remote') as typeof import('./Remote');
  const { Trigger } = require('./Trigger') as typeof import('./Trigger');
  Build.init({ debug });
  const get = jest.spyOn(Remote, 'get').mockImplementation(() => {});
  const [onReady, loaded] = [jest.fn(), jest.fn()];
  Trigger.on('Config.loaded', 'test', loaded);

  return {
    Config,
    onReady,
    loaded,
    init: (local = {}) => Config.init(local, onReady),
    requests: () => get.mock.calls.length,
    // Answers the latest request, so one must have been made, or the destructuring throws. A
    // failure calls `onError` first and then `onReply` as well, so `Config` has to cope with both
    // calls for one request.
    answer(body: unknown, status = 200) {
      const [, , onReply, onError] = get.mock.lastCall as [
        string,
        object,
        OnReply<unknown>,
        OnError,
      ];
      const failed = status !== 200;
      if (failed) onError(JSON.stringify(body));
      onReply(body, { failed, status });
    },
  };
}

beforeEach(() => jest.useFakeTimers());

test("settings of the last run count until the server's arrive", () => {
  const first = startApp();
  first.init();
  expect(first.onReady).not.toHaveBeenCalled();
  first.answer({ a: 1, b: 1, list: [1, 2], system_maintenance: 'Back soon' });
  expect(first.onReady).toHaveBeenCalledTimes(1);

  const next = startApp();
  next.init();
  expect(next.onReady).toHaveBeenCalledTimes(1);
  expect(next.loaded).not.toHaveBeenCalled();
  expect(next.Config.val('system_maintenance')).toBe('Back soon');
  next.answer({ b: 2, list: [3] });
  expect(next.onReady).toHaveBeenCalledTimes(1);
  expect(next.loaded).toHaveBeenCalledTimes(1);
  // The answer is laid over the old settings: `a` survives, `b` becomes 2 and the list is
  // replaced, not joined. `system_maintenance` is different: as the new answer lacks it, the old
  // notice disappears.
  expect(next.Config.values).toEqual({ a: 1, b: 2, list: [3] });
});

test.each([
  ['an error', { error: 'no' }, 500],
  ['something else', ['no'], 200],
])('the app starts without settings when the server sends %s', (_name, body, status) => {
  const app = startApp();
  app.init();
  app.answer(body, status);
  // `expect.anything()` does not match null or undefined, so `onReady` must be given a value here,
  // also for a list that came with status 200.
  expect(app.onReady).toHaveBeenCalledWith(expect.anything());
  expect(app.loaded).not.toHaveBeenCalled();
  expect(app.Config.values).toEqual({});
  expect(app.Config.isFeatureEnabled('anything')).toBe(false);
});

test('the app does not wait for ever for a silent server, but still takes its answer', () => {
  const app = startApp();
  app.init();
  jest.advanceTimersByTime(10_000);
  expect(app.onReady).toHaveBeenCalledTimes(1);
  app.answer({ a: 1 });
  expect(app.loaded).toHaveBeenCalledTimes(1);
  expect(app.onReady).toHaveBeenCalledTimes(1);
});

test('the first settings are asked for until they come', () => {
  const app = startApp();
  app.init();
  app.answer({ error: 'no' }, 500);
  jest.advanceTimersByTime(10_000);
  expect(app.requests()).toBe(2);
  app.answer({ features: {} });
  jest.advanceTimersByTime(60_000);
  expect(app.requests()).toBe(2);
  expect(app.loaded).toHaveBeenCalledTimes(1);

  // This run starts with the settings saved by the first one, so its failed request is not
  // repeated, even after a minute.
  const next = startApp();
  next.init();
  next.answer({ error: 'no' }, 500);
  jest.advanceTimersByTime(60_000);
  expect(next.requests()).toBe(1);
});

// In a debug build the local `true` wins over the server's `false`; otherwise the server's value
// counts.
test.each([
  [true, true],
  [false, false],
])('the settings of the build itself: debug %s', (debug, enabled) => {
  const app = startApp({ debug });
  app.init({ features: { fullstory: true } });
  app.answer({ features: { fullstory: false } });
  expect(app.Config.isFeatureEnabled('fullstory')).toBe(enabled);
});

test('reads a value, or the one of this platform in its place', () => {
  const { Config } = startApp();
  Config.cache({
    point_values: { daily_goal: 1, 'android-daily_goal': 2, recruit: 3, 'android-recruit': 0 },
    zendesk: { A_id: 'short', 'ios-id': 'other' },
    facebook: { banner: 4 },
    features: { off: { enabled: false }, on: { enabled: true }, bare: 1 },
  });
  // The Android value 2 replaces 1, but an Android value of 0 does not replace 3. `A_id` also
  // serves as the Android form of `id`, while `ios-id` is passed over. A path that leads nowhere
  // gives undefined.
  const paths = ['point_values.daily_goal', 'point_values.recruit', 'zendesk.id', 'a.b.c'];
  expect(paths.map((path) => Config.val(path))).toEqual([2, 3, 'short', undefined]);
  expect(Config.val('facebookads.banner')).toBe(4);
  // The method is passed without its object, so it must not rely on `this`. A bare 1 counts as
  // enabled.
  expect(['off', 'on', 'bare'].map(Config.isFeatureEnabled)).toEqual([false, true, true]);
});
