/** @jest-environment node */
import { type Sandbox, startSandbox } from '../server';
import { openPhone } from '../testPhone';
import { HOUR } from '../time';

let sandbox: Sandbox;

// Each test gets its own sandbox, because points, entries and the passing of time would otherwise
// carry over.
beforeEach(async () => {
  sandbox = await startSandbox({ port: 0, dist: '' });
});
afterEach(() => sandbox.close());

test('the best score of an hour wins its jackpot, and the next battle begins', async () => {
  const phone = await openPhone(sandbox);
  const send = jest.spyOn(sandbox.world.realtime, 'send');
  const battles = () => phone.get('/orbexa/api/v1/battle/battles');
  const [battle] = await battles();
  const path = `/orbexa/api/v1/battle/battles/${battle.id}`;
  expect(battle).toMatchObject({ live: true, series: { title: 'Hoop Heroes Showdown' } });
  expect(await phone.get(`${path}/player_leaderboard.json`)).toMatchObject({ entries: [] });

  // Two turns of 1600 total 3200. The first crosses the levels at 500 and 1500, the second the one
  // at 3000.
  await phone.control('battle-turn', { game: 'Hoop Heroes', score: 1600 });
  await phone.control('battle-turn', { game: 'Hoop Heroes', score: 1600 });
  const levels = 50 + 150 + 300;
  expect(phone.member.record.points).toBe(levels);
  expect(send).toHaveBeenCalledWith(`battle-${battle.id}`, 'leaderboard_change', {});
  const { player_id } = phone.member.record;
  const { start_at, entries } = await phone.get(`${path}/leaderboard.json`);
  // Rivals score below 2500, so 3200 is sure to lead the board.
  expect([start_at, entries[0]]).toMatchObject([1, { player_id, total_score: 3200 }]);
  const entry = await phone.get('/orbexa/api/v1/battle/entries/player_battle.json', {
    battle_id: battle.id,
  });
  expect(entry.turns).toHaveLength(2);

  // The next hour ends the battle, but the jackpot is paid only when the member asks for battles
  // again, so `battles()` must run before the points are checked.
  sandbox.world.passTime(phone.member, HOUR);
  const [next] = await battles();
  expect(next.id).not.toBe(battle.id);
  expect(phone.member.record.points).toBe(levels + battle.reward_points);
  const [played] = await phone.get('/orbexa/api/v1/battle/entries/player.json');
  expect(played).toMatchObject({ total_score: 3200, battle: { id: battle.id, live: false } });
});

test('more turns cost points', async () => {
  const phone = await openPhone(sandbox);
  const play = () => phone.control('battle-turn', { game: 'Hoop Heroes', score: 1 });
  // The first call opens the entry and uses one free turn; the loop below uses the other four.
  const { id, more_turns_cost } = await play();
  for (const _turn of [2, 3, 4, 5]) await play();
  expect(await play()).toEqual({ error: 'no turns left' });

  const buy = () => phone.get(`/orbexa/api/v1/battle/entries/${id}/purchase_turns.json`);
  // The scores of 1 reach no level, so the member has no points to pay with yet.
  expect(await buy()).toHaveProperty('error');
  // A purchase needs more points than it costs, hence the one extra, which is what remains
  // afterwards.
  sandbox.world.credit(phone.member, more_turns_cost + 1, 'A gift');
  await buy();
  expect(phone.member.record.points).toBe(1);
  expect((await play()).turns).toHaveLength(6);
});
