/*
 * Checks when session recording starts and under which ID, with the recording service and the
 * configuration replaced by spies. FullStory.init has to finish before an event is passed on, and
 * a later change of the member reaches the service through the Member.changed trigger.
 */
import { sessionReplay } from '../../platform/sessionReplay';
import { Debug } from '../Debug';
import { Lib } from '../Lib';
import { Trigger } from '../Trigger';
import { FullStory } from './FullStory';

const session = { sessionId: '7', replayStartUrl: '/start', replayNowUrl: '/now' };

test('screens are only recorded if the configuration enables it', async () => {
  const start = jest.spyOn(sessionReplay, 'start').mockRejectedValue(new Error('No such service'));
  const event = jest.spyOn(sessionReplay, 'event');
  jest.spyOn(Debug, 'error').mockReturnValue();
  const isEnabled = jest.spyOn(Lib.Config, 'isFeatureEnabled').mockReturnValue(false);

  await FullStory.init();
  expect(start).not.toHaveBeenCalled();

  // Now the start is attempted but rejected. init must still resolve, and events after it must not
  // reach the service.
  isEnabled.mockReturnValue(true);
  await FullStory.init();
  FullStory.event('login');
  expect(event).not.toHaveBeenCalled();
});

test('each member is recorded under their own ID', async () => {
  const identify = jest.spyOn(sessionReplay, 'identify');
  const event = jest.spyOn(sessionReplay, 'event');
  jest.spyOn(sessionReplay, 'start').mockResolvedValue(session);
  jest.spyOn(Lib.Config, 'isFeatureEnabled').mockReturnValue(true);
  jest.spyOn(Lib.Member, 'ready').mockReturnValue(true);

  Lib.Member.current = { id: 1, player_id: 11, xp: 50 };
  await FullStory.init();
  // The recording uses the player ID as text, not the member's id of 1.
  expect(identify).toHaveBeenLastCalledWith('11', expect.objectContaining({ xp: 50 }));
  FullStory.event('login');
  expect(event).toHaveBeenCalledWith('login', {});

  Lib.Member.current = { id: 2, player_id: 22 };
  // The new member is identified without another call of init.
  Trigger.fire('Member.changed', Lib.Member.current);
  expect(identify).toHaveBeenLastCalledWith('22', expect.anything());
});
