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

test('a server in trouble is asked ever less often, until the member returns to the app', async () => {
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

test('who listens to the return under the same name still hears of each', async () => {
  const { Trigger, retryLater, ask } = start();
  const onReturn = jest.fn();
  Trigger.on('App.resume', 'test', onReturn);
  retryLater('test', ask);
  Trigger.fire('App.resume');
  Trigger.fire('App.resume');
  expect(onReturn).toHaveBeenCalledTimes(2);
  expect(ask).toHaveBeenCalledTimes(1);
});

test('another account is not asked for what was the former one’s', async () => {
  const { Lib, retryLater, ask } = start();
  const askForAll = jest.fn();
  retryLater('test', ask);
  retryLater('test for all', askForAll, { isForEverybody: true });
  Lib.Member.set({ id: 2, guid: 'ben', features: [] });
  await jest.advanceTimersByTimeAsync(minute);
  expect(ask).not.toHaveBeenCalled();
  expect(askForAll).toHaveBeenCalledTimes(1);
});
