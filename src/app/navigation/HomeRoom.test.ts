import { Lib } from '../../lib/Lib';
import { homeTiles } from './HomeRoom';

// Each text is a run of neighbours in the list; the last one ends it.
test.each([
  [
    'a verified member of a team edition',
    { slug: 'harbor-city-hockey', sports_team_id: 7, sports_team: { sport_name: 'NHL Hockey' } },
    'verified',
    [
      'usage_access_2 processing_gift_cards',
      'social activity_list',
      'max_daily_points team_update',
    ],
  ],
  [
    'a new member of an edition with a prize of its own',
    { slug: 'track-perks' },
    'no_phone_number',
    ['usage_access_2 phone_verification_2', 'social featured_prize_2 activity_list', 'team_news'],
  ],
  ['an edition without news', { slug: 'gleam-play' }, 'verified', ['max_daily_points']],
] as const)('the home of %s', (_case, program, phone_verification_status, runs) => {
  Lib.Program.current = program;
  Lib.Member.current = { id: 1, phone_verification_status };
  const tiles = homeTiles().join(' ');
  expect(runs.filter((run) => !tiles.includes(run))).toEqual([]);
  expect(tiles.endsWith(runs.at(-1) ?? '')).toBe(true);
});
