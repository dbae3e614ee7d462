/*
 * Runs the throttle on fake timers and records which calls get through, and when, in each mode. A
 * second test moves the clock without running any timer.
 */
import { type LimitMode, limit } from './limit';

// Called at 0, 40, 80 and 130 ms, in a window of 100 ms.
test.each<[LimitMode, string[]]>([
  ['first', ['0 at 0', '130 at 130']],
  ['first and latest', ['0 at 0', '80 at 100', '130 at 200']],
  ['latest', ['80 at 100', '130 at 200']],
  ['first until quiet', ['0 at 0']],
])('%s', (mode, expected) => {
  jest.useFakeTimers();
  const start = Date.now();
  const runs: string[] = [];
  const action = limit(100, mode, (call: number) => runs.push(`${call} at ${Date.now() - start}`));
  for (const time of [0, 40, 80, 130]) setTimeout(action, time, time);
  jest.advanceTimersByTime(500);
  expect(runs).toEqual(expected);
});

test('a window ends in time, even if the phone has paused the timers', () => {
  jest.useFakeTimers();
  const action = jest.fn();
  const limited = limit(100, 'first', action);
  limited();
  // Moves the clock but runs no timer: the second call finds the window still set though its end
  // has passed, closes it and runs. The third falls into the new window.
  jest.setSystemTime(Date.now() + 100);
  limited();
  limited();
  expect(action).toHaveBeenCalledTimes(2);
});
