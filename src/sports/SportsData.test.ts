import { servers } from '../../test/servers';
import { startServices } from '../../test/services';

const standings = 'GET //api/v1/sports_data/standings';
const season = { conferences: [{ name: 'NFC' }] };
const driver = { rank: 1 };

test.each([
  ['an empty response', '', {}, []],
  ['an error', { error: 'Later' }, undefined, undefined],
  ['an HTML page', '<html>', undefined, undefined],
])('the current game and the schedule after %s', async (_case, body, game, schedule) => {
  jest.useFakeTimers();
  const { Lib } = startServices({ remotes: { sports: { api: 'https://sports.test' } } });
  servers.answer('GET //api/v1/sports_data/current_game', body);
  servers.answer('GET //api/v1/sports_data/schedule', body);
  expect(await Lib.SportsData.currentGame({})).toEqual(game);
  expect(await Lib.SportsData.getTeamSchedule({})).toEqual(schedule);
});

test.each([
  ['of this season', season, 200, season, 1],
  ['of drivers', [driver], 200, [driver], 1],
  ['of a season that has not begun', { conferences: [] }, 200, { conferences: [] }, 2],
  ['after a failure', season, 502, undefined, 1],
])('standings %s', async (_case, body, status, expected, requests) => {
  jest.useFakeTimers({ now: new Date(2026, 0, 5) });
  const { Lib } = startServices({ remotes: { sports: { api: 'https://sports.test' } } });
  servers.answer(standings, body, status);
  const params = { team_slug: 'nfl-green-bay-packers' };
  expect(await Lib.SportsData.getStandings(params)).toEqual(expected);
  const years = servers.received(standings).map(({ params: { year } }) => year);
  expect(years).toEqual([undefined, '2025'].slice(0, requests));
});
