import { startServices } from '../../../test/services';

const minute = 60_000;

function start() {
  jest.useFakeTimers();
  const { Lib, Trigger } = startServices();
  const { retryLater } = require('./retryLater') as typeof import('./retryLater');
  Lib.Member.set({ id: 1, guid: 'anna', features: [] });
  const ask = jest.fn();
  return { Lib, Trigger, retryLater, ask };
}

test('the pauses between retries become longer, until the member returns to the app', async () => {
  const { Trigger, retryLater, ask } = start();
  ask.mockImplementation(() => retryLater('test', ask));
  retryLater('test', ask);
  await jest.advanceTimersByTimeAsync(minute / 2);
  expect(ask).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(60 * minute);
  expect(ask.mock.calls.length).toBeLessThan(20);

  ask.mockClear();
  Trigger.fire('App.resume');
  expect(ask).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(minute / 2);
  expect(ask).toHaveBeenCalledTimes(2);
});

test('a retry does not remove a listener with the same key', async () => {
  const { Trigger, retryLater, ask } = start();
  const onReturn = jest.fn();
  Trigger.on('App.resume', 'test', onReturn);
  retryLater('test', ask);
  Trigger.fire('App.resume');
  Trigger.fire('App.resume');
  expect(onReturn).toHaveBeenCalledTimes(2);
  expect(ask).toHaveBeenCalledTimes(1);
});

test('an account switch cancels retries, except those for everybody', async () => {
  const { Lib, retryLater, ask } = start();
  const askForAll = jest.fn();
  retryLater('test', ask);
  retryLater('test for all', askForAll, { isForEverybody: true });
  Lib.Member.set({ id: 2, guid: 'ben', features: [] });
  await jest.advanceTimersByTimeAsync(minute);
  expect(ask).not.toHaveBeenCalled();
  expect(askForAll).toHaveBeenCalledTimes(1);
});
