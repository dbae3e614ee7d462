import { servers } from '../../test/servers';
import { answered, startServices } from '../../test/services';

test('after an account switch, the app gets the colours of the new team, even if they are late', async () => {
  jest.useFakeTimers();
  const { Lib, Store } = startServices({
    program_id: 'gridiron-universal',
    colors: '#000000,#ffffff',
  });
  Lib.Member.set({ id: 1, sports_team: 'nfl-a' });
  Lib.TeamColors.save('#111111,#222222');
  Lib.Member.set({ id: 2, sports_team: 'nfl-b' });
  await answered();
  expect(Lib.Program.colors(1)).toBe('#000000');

  servers.answer('GET /api/v2/sports_teams', [{ slug: 'nfl-b', colors: '#333333,#444444' }]);
  jest.advanceTimersByTime(2000);
  Lib.Member.set({ id: 2, sports_team: 'nfl-b' });
  await answered();
  expect(Lib.Program.colors(1)).toBe('#333333');
  expect(Store.get('teamColors', '')).toBe('#333333,#444444');
});

test('the app gets the colours of a team that was picked on another phone', async () => {
  jest.useFakeTimers();
  const { Lib } = startServices({ program_id: 'gridiron-universal', colors: '#000000,#ffffff' });
  Lib.Member.set({ id: 1, sports_team: 'nfl-a' });
  Lib.TeamColors.save('#111111,#222222');
  servers.answer('GET /api/v2/sports_teams', [{ slug: 'nfl-b', colors: '#333333,#444444' }]);
  jest.advanceTimersByTime(2000);
  Lib.Member.set({ id: 1, sports_team: 'nfl-b' });
  await answered();
  expect(Lib.Program.colors(1)).toBe('#333333');
});
