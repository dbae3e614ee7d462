import { servers } from '../../test/servers';
import { startServices } from '../../test/services';

const standings = 'GET //api/v1/sports_data/standings';
const season = { conferences: [{ name: 'NFC' }] };
const driver = { rank: 1 };

test.each([
  ['an empty response', '', 200, {}],
  ['an error', { error: 'Later' }, 200, undefined],
  ['an HTML page', '<html>', 200, undefined],
])('the current game after %s', async (_case, body, status, expected) => {
  jest.useFakeTimers();
  const { Lib } = startServices({ remotes: { sports: { api: 'https://sports.test' } } });
  servers.answer('GET //api/v1/sports_data/current_game', body, status);
  expect(await Lib.SportsData.currentGame({})).toEqual(expected);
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
