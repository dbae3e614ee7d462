/** @jest-environment node */
import { type Sandbox, startSandbox } from '../server';
import { openPhone } from '../testPhone';
import { DAY } from '../time';

let sandbox: Sandbox;

beforeEach(async () => {
  sandbox = await startSandbox({ port: 0, dist: '' });
});
afterEach(() => sandbox.close());

test('events are told by the calendar of the phone, wherever and whenever that is', async () => {
  const phone = await openPhone(sandbox);
  const time_zone = 'Pacific/Kiritimati';
  sandbox.world.passTime(phone.member, 3 * DAY);
  await phone.post('/events/api/v1/track.json', { name: 'every_day_bonus', time_zone });
  const { events } = await phone.get('/targeting/api/v1/targets/player.json', { time_zone });

  const [day] = events.every_day_bonus.last_at.split(' ');
  const onPhone = new Date(Date.now() + 3 * DAY);
  expect(day).toBe(onPhone.toLocaleDateString('en-CA', { timeZone: time_zone }));
});
