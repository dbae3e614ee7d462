import { servers } from '../../../test/servers';
import { Lib } from '../../lib/Lib';

const me = 11;
const entries = (...players: (number | string)[]) => players.map((player_id) => ({ player_id }));
const others = (count: number) => Array.from({ length: count }, (_, index) => 100 + index);

beforeEach(() => {
  Lib.Build.init();
  Lib.Member.current = { id: 1, player_id: me };
});

async function firstBattle(sent: object) {
  servers.answer('GET /v1/battle/battles', [{ id: 7, ...sent }]);
  const [battle] = (await Lib.Battle.all()) ?? [];
  if (!battle) throw new Error('There is no battle');
  return battle;
}

test.each([
  ['among the best', [101, String(me), 102], undefined, '101#1 11#2 102#3'],
  ['behind a few', [101, 102], { start_at: 5, entries: entries(8, me) }, '101#1 102#2 11#6'],
  [
    'behind ten',
    others(10),
    { start_at: 55, entries: entries(8, 9, me) },
    '100#1 101#2 102#3 103#4 104#5 105#6 106#7 107#8 108#9 11#57',
  ],
  ['not in the battle', [101, 102], { start_at: 1, entries: [] }, '101#1 102#2'],
  ['of unknown place', [101, 102], undefined, '101#1 102#2'],
])('the leaderboard of a member who is %s', async (_case, top, around, expected) => {
  const battle = await firstBattle({});
  const path = 'GET /v1/battle/battles/7';
  servers.answer(`${path}/leaderboard.json`, { start_at: 1, entries: entries(...top) });
  if (around) servers.answer(`${path}/player_leaderboard.json`, around);
  const board = await Lib.Battle.leaderboard_combined(battle);
  expect(board?.map((entry) => `${entry.player_id}#${entry.position}`).join(' ')).toBe(expected);
});

test('a battle whose app does not exist for this platform still has an icon', async () => {
  const levels = { first: { score: 500, points: 50 } };
  const series = {
    title: 'Gem Canyon',
    android_app: null,
    ios_app: { icon: 'http://a/b' },
    levels,
  };
  expect(await firstBattle({ series })).toMatchObject({
    title: 'Gem Canyon',
    icon: 'http://a/b',
    reward_points: 10,
    series: { app_id: undefined, icon: undefined, levels: [levels.first] },
  });
});

test('records that are no battles are left out', async () => {
  servers.answer('GET /v1/battle/battles', [{ error: 'Later' }, { id: 7 }]);
  expect(await Lib.Battle.all()).toHaveLength(1);
  servers.answer('GET /v1/battle/battles', { error: 'Later' });
  expect(await Lib.Battle.all()).toBeUndefined();
});
