/*
 * Checks how the targeting profile survives failed answers, silence, restarts and changes of
 * member. Each test starts with fake timers and fresh services, and `restart` builds the services
 * anew within a test, so what is still there afterwards came from storage. Answers are set per
 * route on the fake servers, and `loaded` counts the `Target.loaded` events since the last
 * restart.
 */
import { servers } from '../../../test/servers';
import { answered, type Services, startServices } from '../../../test/services';

const player = 'GET /targets/player.json';

let Lib: Services['Lib'];
let loaded: jest.Mock;

beforeEach(() => {
  jest.useFakeTimers();
  restart();
});

/** Restarts the app on the same phone. */
function restart() {
  const services = startServices();
  ({ Lib } = services);
  loaded = jest.fn();
  services.Trigger.on('Target.loaded', 'test', loaded);
}

/**
 * The segment lists sent to the server, oldest first.
 */
const posted = () => servers.received('POST /targets.json').map(({ params }) => params.profiles);

test.each([
  ['an error', { error: 'Internal Server Error' }, 500],
  ['an error that looks well', { error: 'No such player' }, 200],
  ['rubbish', '<html>', 200],
  ['nothing', '', 204],
])('after %s, the stored profile is kept', async (_case, body, status) => {
  // `cache` also stores the profile, and the restart reads it back before the bad answer arrives.
  Lib.Targeting.cache({ profiles: ['gamer'], redemption_count: 2 });
  restart();
  servers.answer(player, body, status);
  Lib.Targeting.load();
  await answered();
  expect(loaded).toHaveBeenCalledTimes(1);
  expect(Lib.Targeting.data).toMatchObject({ profiles: ['gamer'], redemption_count: 2 });
});

test('the app continues without a response', async () => {
  // This request never settles, so only the 5000 ms fallback can finish the load: nothing at 4999,
  // the event at 5000.
  globalThis.fetch = () => new Promise(() => {});
  Lib.Targeting.load();
  await jest.advanceTimersByTimeAsync(4999);
  expect(loaded).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(loaded).toHaveBeenCalledTimes(1);
  expect(Lib.Targeting.data).toEqual({ profiles: [], build_version: '3.45.1' });
});

test('several loads in a row send one request', async () => {
  servers.answer(player, { events: { login: { count: 1 } }, usage_days: '5' });
  Lib.Targeting.load();
  Lib.Targeting.load();
  // 6000 ms is past the 5 second window in which a repeated load is ignored, so the next one sends
  // a second request.
  await jest.advanceTimersByTimeAsync(6000);
  expect(servers.received(player)).toHaveLength(1);
  await Lib.Targeting.load();
  expect(servers.received(player)).toHaveLength(2);

  expect(Lib.Targeting.profiles()).toEqual([]);
  expect(Lib.Targeting.has_fired_event('login')).toBe(true);
  expect(Lib.Targeting.has_fired_event('logout')).toBe(false);
  // The server gave the days as the text '5', which counts as a number: 5 reaches 3 but not 6.
  expect(Lib.Targeting.min_usage_days(3)).toBe(true);
  expect(Lib.Targeting.min_usage_days(6)).toBe(false);
});

test('a temporary segment lasts for its duration, also after a restart', async () => {
  Lib.Targeting.target('new_player');
  await answered();
  expect(Lib.Targeting.targeted_by('new_player')).toBe(true);
  expect(posted()).toEqual([['new_player']]);

  restart();
  expect(Lib.Targeting.localProfileNames()).toEqual(['new_player']);
  // The default duration is one hour, 3,600,000 ms, and a segment counts only while its end is
  // still ahead.
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(Lib.Targeting.localProfileNames()).toEqual([]);
});

test('a segment that the member has left does not come back', async () => {
  // The segment is in the profile and, after `target`, among the local ones too, so leaving it has
  // to clear both.
  Lib.Targeting.cache({ profiles: ['gamer', 'new_player'] });
  Lib.Targeting.target('new_player', 2, 'days');
  Lib.Targeting.untarget('new_player');
  await answered();
  expect(posted().at(-1)).toEqual(['gamer']);

  restart();
  expect(Lib.Targeting.allProfiles()).toEqual(['gamer']);
});

test('after a sign-out, the next member gets their own profile at once', async () => {
  servers.answer(player, { profiles: ['gamer'] });
  Lib.Targeting.cache({ profiles: ['new_player'] });
  Lib.Targeting.load();
  // The member changes while the first request is under way. Its answer belongs to the previous
  // player and must be dropped, which leaves the data undefined.
  Lib.Member.current = { id: 2, player_id: 22 };
  Lib.JWT.remove();
  await answered();
  expect(Lib.Targeting.data).toBeUndefined();

  // No time has to pass here, because the 5 second limit holds only for the same player.
  Lib.Targeting.load();
  await answered();
  expect(Lib.Targeting.profiles()).toEqual(['gamer']);
});

test('an account switch deletes the profile', async () => {
  Lib.Member.set({ id: 1, player_id: 11 });
  Lib.Targeting.cache({ redemption_count: 2 });
  Lib.Member.set({ id: 2, player_id: 22 });
  expect(Lib.CheckPoints.has_redeemed()).toBe(false);
  await answered();
  // The stored copy must be gone as well, or the restart would bring back the first member's count
  // of 2.
  restart();
  expect(Lib.CheckPoints.has_redeemed()).toBe(false);
});
