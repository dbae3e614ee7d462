/*
 * Fills the phone's storage with dated keys, starts the services and checks which keys remain
 * after the cleanup. The order matters: the cleanup listens for App.launch once, so the services
 * that register it must be loaded before that event fires.
 */
import { startServices } from '../../../test/services';
import { keyValueStorage } from '../../platform/keyValueStorage';

test('values of a single day are deleted after a month', () => {
  jest.useFakeTimers({ now: new Date('2026-03-22T12:00:00') });
  const old = {
    'every_day_bonus-2026-02-19': 1,
    'app/usage/812/20260219': 240,
    'redeemed-daily-02/19/2026': { redeemed: true },
  };
  // On 2026-03-22, 2026-02-22 plus 30 days is 2026-03-24 and still ahead, so it stays. 2026-02-19
  // plus 30 days is 2026-03-21, which has passed.
  const kept = {
    'every_day_bonus-2026-02-22': 1,
    'app/usage/812/20260222': 240,
    'redeemed-daily-02/22/2026': { redeemed: true },
    // These IDs and names only look like a day.
    'app/usage/unreported/20250101': 60,
    'fireCTA/7301-4820-99-31': 1,
    'step_progress/5/message/Sale-2025-01-01': true,
    'test_cards-2025-01-01': 'blue',
  };
  for (const [key, value] of Object.entries({ ...old, ...kept })) {
    keyValueStorage.set(key, JSON.stringify(value));
  }
  const { Lib, Trigger } = startServices();
  // The services of these values are loaded.
  Lib.InstallUsage.clear_usage();
  Lib.Prize.init();
  Trigger.fire('App.launch');
  // The deletion waits 10 seconds after the launch.
  jest.advanceTimersByTime(20_000);
  const keys = keyValueStorage.keys();
  expect(keys).toEqual(expect.arrayContaining(Object.keys(kept)));
  expect(keys.filter((key) => key in old)).toEqual([]);
});
