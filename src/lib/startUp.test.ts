import { readEdition } from '../../editions/readEdition';

const troubles = {
  'nothing works': () => Promise.reject(new Error('broken')),
  'nothing answers': () => new Promise<never>(() => {}),
  'everything answers rubbish': () => Promise.resolve('rubbish' as never),
};

test.each(Object.entries(troubles))('the app knows its settings when %s', async (_name, answer) => {
  jest.resetModules();
  jest.useFakeTimers();
  const { Lib } = require('./Lib') as typeof import('./Lib');
  const platform = {
    ...require('../platform/advertisingId'),
    ...require('../platform/connectivity'),
    ...require('../platform/location'),
    ...require('../platform/analytics'),
  };
  jest.spyOn(Lib.Debug, 'warn').mockReturnValue();
  jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
  jest.spyOn(platform.advertisingId, 'refresh').mockImplementation(answer);
  jest.spyOn(platform.connectivity, 'state').mockImplementation(answer);
  jest.spyOn(platform.location, 'permission').mockImplementation(answer);
  jest.spyOn(platform.analytics, 'appInstanceId').mockImplementation(answer);
  jest
    .spyOn(Lib.ConfigManager, 'load')
    .mockImplementation((onText) => onText(JSON.stringify(readEdition())));

  const onConfigured = jest.fn();
  Lib.Lifecycle.appInit(onConfigured);
  await jest.advanceTimersByTimeAsync(20_000);
  expect(onConfigured).toHaveBeenCalledTimes(1);
});
