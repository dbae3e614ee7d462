import * as Updates from 'expo-updates';
import { liveUpdate } from './liveUpdate';

jest.mock('expo-updates', () => ({
  isEnabled: true,
  addUpdatesStateChangeListener: () => ({ remove() {} }),
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: jest.fn(),
  reloadAsync: jest.fn(),
}));

const nothingNewer = async () => ({ isAvailable: false });
const newer = async () => ({ isAvailable: true });
const withdrawn = async () => ({ isAvailable: false, isRollBackToEmbedded: true });
const offline = async () => {
  throw new Error('offline');
};

test.each([
  ['nothing newer', nothingNewer, 'now', ['checking', 'up_to_date'], 0],
  ['a new package', newer, 'on_restart', ['checking', 'downloading', 'installed'], 0],
  ['a new package at once', newer, 'now', ['checking', 'downloading', 'installed'], 1],
  ['a withdrawn package', withdrawn, 'on_restart', ['checking', 'downloading', 'installed'], 0],
  ['no server', offline, 'now', ['checking', 'error'], 0],
] as const)('%s', async (_name, check, install, expected, restarts) => {
  jest.mocked(Updates.reloadAsync).mockClear();
  jest.mocked(Updates.checkForUpdateAsync as jest.Mock).mockImplementation(check);
  const statuses: string[] = [];
  await liveUpdate.sync({ install }, (status) => statuses.push(status));
  expect(statuses).toEqual(expected);
  expect(Updates.reloadAsync).toHaveBeenCalledTimes(restarts);
});
