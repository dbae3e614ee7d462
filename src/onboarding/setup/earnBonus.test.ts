import { servers } from '../../../test/servers';
import { answered, startServices } from '../../../test/services';

test.each<[string, unknown, number, boolean, asked: number]>([
  ['an outage', { error: 'Internal Server Error' }, 500, true, 2],
  ['a refusal', { error: 'Too late' }, 422, false, 1],
])('after %s, the points of a step are asked for until a server has decided', async (...given) => {
  const [, body, status, isAccepted, asked] = given;
  jest.useFakeTimers();
  const { Lib } = startServices();
  const { earnBonus } = require('./earnBonus') as typeof import('./earnBonus');
  const step = 'PUT /api/v1/players/7/onboarding/prize';
  Lib.Member.current = { id: 1, player_id: 7 };
  servers.answer(step, body, status);
  expect(await earnBonus('prize')).toBe(isAccepted);
  servers.answer(step, { bonus: { status: 'granted' } });
  await jest.advanceTimersByTimeAsync(60_000);
  await answered();
  expect(servers.received(step)).toHaveLength(asked);
});
