import { startServices } from '../../test/services';
import type { EventName } from '../lib/Trigger';

const events: EventName[] = ['App.resume', 'App.after_long_pause', 'App.after_xlong_pause'];

test.each([
  [30, events.slice(0, 1)],
  [120, events.slice(0, 2)],
  [600, events],
])('after %i seconds in the background, the events say how long it was', (seconds, expected) => {
  jest.useFakeTimers();
  const { Lib, Trigger } = startServices();
  const heard: string[] = [];
  for (const name of events) Trigger.on(name, 'test', () => heard.push(name));

  Lib.Lifecycle.appPaused();
  jest.advanceTimersByTime(seconds * 1000);
  Lib.Lifecycle.appResumed();
  expect(heard).toEqual(expected);
});

test('after quick changes, the last state of the app counts', () => {
  jest.useFakeTimers();
  const { Lib, Trigger } = startServices();
  const resumed = jest.fn();
  Trigger.on('App.resume', 'test', resumed);
  const { appPaused, appResumed } = Lib.Lifecycle;
  for (const change of [appPaused, appResumed, appPaused, appResumed, appPaused]) change();
  jest.advanceTimersByTime(10_000);
  expect(resumed).toHaveBeenCalledTimes(1);
  appResumed();
  expect(resumed).toHaveBeenCalledTimes(2);
});
