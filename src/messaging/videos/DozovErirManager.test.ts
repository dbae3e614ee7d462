import { Image } from 'react-native';
import { Lib } from '../../lib/Lib';
import { InstalledAppModel } from '../../lib/records/InstalledAppModel';
import { savedFiles } from '../../platform/savedFiles';
import { fetchVideo } from './videoFiles';

const { DozovErirManager } = Lib;
const kept = new Set<string>();

beforeEach(() => {
  jest.clearAllMocks();
  kept.clear();
  Lib.Program.current = { slug: 'gleam-play' };
  jest.spyOn(Lib.Mentorix, 'getFeedAssignment').mockReturnValue('8.12');
  jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
  jest.spyOn(savedFiles, 'find').mockImplementation((address) => {
    return kept.has(address) ? `file://${address}` : undefined;
  });
  jest.spyOn(savedFiles, 'save').mockImplementation(async (address) => {
    kept.add(address);
  });
  jest.spyOn(savedFiles, 'remove').mockImplementation((address) => {
    kept.delete(address);
  });
});

const fileNames = () => [...kept].map((address) => address.split('/').at(-1));

test.each<[string[], apps: number, title: string | undefined]>([
  [['open', 'open'], 0, 'New message from Pelloran!'],
  [['open', 'open'], 1, 'Reminder from Pelloran!'],
  [['open', 'open'], 3, 'Quick update from Pelloran!'],
  [['completed', 'open'], 3, 'Cheers from Pelloran!'],
  [['completed', 'completed', 'completed', 'open'], 3, 'Another message from Pelloran!'],
  [['completed', 'completed', 'completed', 'completed', 'open'], 3, undefined],
  [['completed', 'completed'], 3, 'Pelloran wants to congratulate you!'],
  [[], 0, undefined],
])('steps %j and %i apps select %s', (statuses, apps, title) => {
  const data = statuses.map((status) => ({ status }));
  Lib.Member.current = { id: 1, features: [{ slug: 'onboarding_steps', data }] };
  jest
    .spyOn(Lib.Orbexa.Network, 'getInstalledApps')
    .mockReturnValue(Array.from({ length: apps }, () => new InstalledAppModel({})));
  DozovErirManager.init();
  expect(DozovErirManager.getVideoAssets()?.message).toBe(title);
});

test.each([
  ['gleam-play', '8.11'],
  ['track-perks', '8.12'],
])('%s with the feed %s has no video messages', async (slug, feed) => {
  DozovErirManager.init();
  Lib.Program.current = { slug };
  jest.mocked(Lib.Mentorix.getFeedAssignment).mockReturnValue(feed);
  expect(DozovErirManager.init()).toBe(false);
  expect(DozovErirManager.getVideoAssets(0)).toBeUndefined();
  await DozovErirManager.cacheNextSequence(true);
  expect(kept.size).toBe(0);
});

test('the next video is downloaded in advance, if there is one', async () => {
  DozovErirManager.init();
  DozovErirManager.getVideoAssets(2);
  await DozovErirManager.cacheNextSequence();
  await DozovErirManager.cacheNextSequence(true);
  DozovErirManager.getVideoAssets(6);
  await DozovErirManager.cacheNextSequence();
  expect(fileNames()).toEqual(['sequence_4.mp4', 'sequence_1.mp4']);
});

test('simultaneous requests share one download, and a failed one can be repeated', async () => {
  jest.mocked(savedFiles.save).mockRejectedValueOnce(new Error('The connection was lost'));
  const address = 'https://content.example/sequence_1.mp4';
  expect(await Promise.all([fetchVideo(address), fetchVideo(address)])).toEqual([
    undefined,
    undefined,
  ]);
  expect(savedFiles.save).toHaveBeenCalledTimes(1);
  expect(await fetchVideo(address)).toBe(`file://${address}`);
});

test('after the cache was deleted, all videos can be shown again, and a running download is removed too', async () => {
  DozovErirManager.init();
  const message = DozovErirManager.getVideoAssets(0);
  if (!message) throw new Error('There is no message');
  DozovErirManager.setPlayed(message);
  fetchVideo(message.video);
  await DozovErirManager.deleteCache();
  expect(DozovErirManager.hasPlayed(message)).toBe(false);
  expect(kept.size).toBe(0);
});
