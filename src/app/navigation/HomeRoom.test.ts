import { Lib } from '../../lib/Lib';
import { homeTiles } from './HomeRoom';

// Each text lists neighbouring tiles. The last text is the end of the whole list.
test.each([
  [
    'a member of a team edition',
    { slug: 'harbor-city-hockey', sports_team_id: 7, sports_team: { sport_name: 'NHL Hockey' } },
    [
      'usage_access_2 phone_verification_2 processing_gift_cards',
      'social activity_list',
      'max_daily_points team_update',
    ],
  ],
  [
    'a member of an edition with a prize of its own',
    { slug: 'track-perks' },
    ['social featured_prize_2 activity_list', 'team_news'],
  ],
  ['an edition without news', { slug: 'gleam-play' }, ['max_daily_points']],
] as const)('the home of %s', (_case, program, runs) => {
  Lib.Program.current = program;
  Lib.Member.current = { id: 1 };
  const tiles = homeTiles().join(' ');
  expect(runs.filter((run) => !tiles.includes(run))).toEqual([]);
  expect(tiles.endsWith(runs.at(-1) ?? '')).toBe(true);
});
