/** @jest-environment node */
import { type Sandbox, startSandbox } from '../server';
import { openPhone } from '../testPhone';
import { DAY } from '../time';

let sandbox: Sandbox;

beforeEach(async () => {
  sandbox = await startSandbox({ port: 0, dist: '' });
});
afterEach(() => sandbox.close());

test('the times of events are by the clock and time zone of the phone', async () => {
  const phone = await openPhone(sandbox);
  const time_zone = 'Pacific/Kiritimati';
  sandbox.world.passTime(phone.member, 3 * DAY);
  await phone.post('/events/api/v1/track.json', { name: 'every_day_bonus', time_zone });
  const { events } = await phone.get('/targeting/api/v1/targets/player.json', { time_zone });

  const [day, , offset] = events.every_day_bonus.last_at.split(' ');
  const onPhone = new Date(Date.now() + 3 * DAY);
  expect(day).toBe(onPhone.toLocaleDateString('en-CA', { timeZone: time_zone }));
  expect(offset).toBe('+1400');
});
