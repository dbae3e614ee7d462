/*
 * Takes session replay through three starts in one test: with the feature off, with a recorder
 * that fails to start, and with one that runs. The steps share their spies and build on each
 * other, so their order matters.
 */
import { sessionReplay } from '../platform/sessionReplay';
import { FullStory } from './FullStory';
import { Lib } from './Lib';

const session = { sessionId: '7', replayStartUrl: '/start', replayNowUrl: '/now' };

test('nothing is recorded unless the edition wants it and the recorder runs', async () => {
  const start = jest.spyOn(sessionReplay, 'start').mockRejectedValue(new Error('No such service'));
  const event = jest.spyOn(sessionReplay, 'event');
  const identify = jest.spyOn(sessionReplay, 'identify');
  jest.spyOn(Lib.Debug, 'error').mockReturnValue();
  const isEnabled = jest.spyOn(Lib.Config, 'isFeatureEnabled').mockReturnValue(false);

  await FullStory.init();
  expect(start).not.toHaveBeenCalled();

  isEnabled.mockReturnValue(true);
  await FullStory.init();
  FullStory.event('login');
  // The spy's calls are never cleared, so this has to come before the start that succeeds.
  expect(event).not.toHaveBeenCalled();
  expect(await FullStory.getCurrentSession()).toBeUndefined();

  // A failed start does not rule out a later one.
  start.mockResolvedValue(session);
  jest.spyOn(Lib.Member, 'ready').mockReturnValue(true);
  // The recorder gets `player_id` as text, so "11" is expected below and not the `id` 1.
  Lib.Member.current = { id: 1, player_id: 11, xp: 50 };
  await FullStory.init();
  FullStory.event('login');
  expect(identify).toHaveBeenCalledWith('11', expect.objectContaining({ xp: 50 }));
  expect(event).toHaveBeenCalledWith('login', {});
  expect(await FullStory.getCurrentSession()).toBe('7');
});
