/*
 * Checks the order of the favourite players across all groups; the headings themselves are not
 * compared.
 */
import { favoritePlayers } from './favoritePlayers';

const player = (fullname?: string, team_name = '') => ({ key_type: 'player', fullname, team_name });

test('favourite players are sorted by name and grouped by team', () => {
  const followed = [
    player(),
    player('Zoe Hart'),
    player('Cal West', 'Bears'),
    player('Bo Marsh', 'Lions'),
    player('Pele'),
    player('Abe Hill', 'Bears'),
    player('ann Hope'),
    { key_type: 'team', fullname: 'Bears' },
  ];
  const names = favoritePlayers(followed).flatMap(({ data }) =>
    data.map(({ fullname }) => fullname),
  );
  // The groups follow their first name in the sorted list: Abe Hill opens "BEARS", ann Hope "H"
  // and Bo Marsh "LIONS".
  expect(names).toEqual([
    'Abe Hill',
    'Cal West',
    'ann Hope',
    'Zoe Hart',
    'Bo Marsh',
    'Pele',
    undefined,
  ]);
});
