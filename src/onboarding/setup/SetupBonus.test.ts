/*
 * Starts the services twice and counts the requests for one step, to see whether the second run
 * sends again what the first one reported.
 */
import { servers } from '../../../test/servers';
import { startServices } from '../../../test/services';

const member = { id: 1, player_id: 7, features: [] };

// An outage leaves the step open, so both runs ask, which makes 2. A refusal settles it after 1,
// and only then does earn return false.
test.each<[string, unknown, number, boolean, asked: number]>([
  ['an outage', { error: 'Internal Server Error' }, 500, true, 2],
  ['a refusal', { error: 'Too late' }, 422, false, 1],
])(
  'after %s, the next run asks for the points of a step until a server has decided',
  async (...given) => {
    const [, body, status, isAccepted, asked] = given;
    jest.useFakeTimers();
    const start = () => {
      // Drops the timers of the former run, so that a repeat has to come from the new one.
      jest.clearAllTimers();
      const { Lib, Trigger } = startServices();
      Lib.Member.set({ ...member });
      const { earn } = Lib.SetupBonus;
      Trigger.fire('Member.loaded');
      return earn;
    };
    const step = 'PUT /api/v1/players/7/onboarding/prize';
    servers.answer(step, body, status);
    expect(await start()('prize')).toBe(isAccepted);
    servers.answer(step, { bonus: { status: 'granted' } });
    start();
    await jest.advanceTimersByTimeAsync(60_000);
    expect(servers.received(step)).toHaveLength(asked);
  },
);
