/** @jest-environment node */
import { dailyPrize } from '../catalog/prizes';
import { type Sandbox, startSandbox } from '../server';
import { openPhone } from '../testPhone';

let sandbox: Sandbox;

beforeEach(async () => {
  sandbox = await startSandbox({ port: 0, dist: '' });
});
afterEach(() => sandbox.close());

test('the first reward of a friend pays the member who brought them in', async () => {
  const phone = await openPhone(sandbox);
  const friend = await openPhone(sandbox);
  const { player_id } = phone.member.record;
  await friend.post('/api/v3/players/set_referrer.json', { referrer_id: player_id });
  sandbox.world.credit(friend.member, 90_000, 'A gift');
  const recruits = () => phone.get('/api/v3/players/recruits.json');
  // A free entry to a drawing doesn't count as a reward.
  await friend.post('/api/v3/redemptions', {
    redemption: { gift_card_id: dailyPrize.id, prize_type: dailyPrize.prize_type },
  });
  expect(await recruits()).toMatchObject({ installs: 1, conversions: 0 });

  const redemption = { gift_card_id: 75028 };
  await friend.post('/api/v3/redemptions', { redemption });
  await friend.post('/api/v3/redemptions', { redemption });
  expect(phone.member.record.points).toBe(45_000);
  expect(await recruits()).toMatchObject({ installs: 1, conversions: 1 });
});
