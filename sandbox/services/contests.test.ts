/** @jest-environment node */
import { type Sandbox, startSandbox } from '../server';
import { openPhone } from '../testPhone';
import { HOUR, MINUTE } from '../time';

let sandbox: Sandbox;

// Port 0 lets the operating system pick a free port.
beforeAll(async () => {
  sandbox = await startSandbox({ port: 0, dist: '' });
});
afterAll(() => sandbox.close());

test('the drawing of an hour takes its events and ends with the hour on the phone', async () => {
  const { member, get, post } = await openPhone(sandbox);
  sandbox.world.passTime(member, 25 * MINUTE);
  const hourly = () => get('/contests/get_hourly');
  const { entry_event_name: name, entry_event_count, end_at } = await hourly();
  for (let count = 0; count < entry_event_count; count += 1) {
    await post('/events/api/v1/track.json', { name });
  }
  // The last event completes an entry, which sets the event count back to zero.
  expect(await hourly()).toMatchObject({ entry_count: 1, event_count: 0 });

  // The drawing ends on the last millisecond of its hour, so one more gives the full hour.
  const end = Date.parse(end_at) + 1;
  expect(end % HOUR).toBe(0);
  // The phone's clock is Date.now() plus member.ahead, so this passes exactly the time left.
  sandbox.world.passTime(member, end - Date.now() - member.ahead);
  expect(await hourly()).toMatchObject({ entry_count: 0, event_count: 0 });
});
