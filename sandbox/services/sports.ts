import { SAMPLE_PICTURES } from '../../src/devtools/samples/sampleData';
import { currentGame, gamesOf, races, standings } from '../catalog/games';
import { findPlayer, findTeam, leagues, rosterOf, teams } from '../catalog/teams';
import { refuse } from '../request';
import type { Call, Routes } from '../routes';
import { moveTimes } from '../time';
import { caller, needKey } from './caller';

/** Leagues, teams, players and games. */
export function register(routes: Routes): void {
  const sports = routes.under('/sports/api/v1/sports_data');

  sports.get('/sports', (call) => {
    needKey(call);
    return [{ code: 'A1', abbr: 'Nearby Teams' }, ...leagues];
  });

  sports.get('/teams', (call) => {
    needKey(call);
    const code = call.params.record('sport').text('code');
    const league = leagues.find((league) => league.code === code);
    return teams.filter((team) => team.league === league?.abbr);
  });

  sports.get('/team_roster', (call) => rosterOf(neededTeam(call)));

  sports.get('/player', (call) => {
    needKey(call);
    const player = findPlayer(call.params.text('player_slug'));
    if (!player) refuse(404, 'no such player');
    const { id, position_display } = player;
    const statistics = ['Games', 'Starts', 'Points'].map((statistic_name, index) => ({
      statistic_name,
      value: 4 + ((id * (index + 2)) % 13),
    }));
    return {
      ...player,
      player_statistics: {
        season: 'This Season',
        statistic_groups: [{ group_name: position_display, statistics }],
      },
    };
  });

  sports.get('/schedule', (call) => {
    const isRacing = call.params.text('team_slug', '') === 'nascar';
    return atPhoneTime(call, (now) => (isRacing ? races(now) : gamesOf(neededTeam(call), now)));
  });

  sports.get('/current_game', (call) => {
    const team = teamOf(call);
    return atPhoneTime(call, (now) => (team && currentGame(team, now)) ?? {});
  });

  sports.get('/standings', (call) => {
    if (call.params.text('team_slug') === 'nascar') return drivers();
    return atPhoneTime(call, (now) => standings(neededTeam(call), now));
  });

  routes.get('/sports/api/v2/sports_teams', (call) => {
    needKey(call);
    const league = call.params.text('league');
    return teams.filter((team) => team.league === league);
  });
}

/** The team asked for, else the one that the member follows. */
function teamOf(call: Call) {
  needKey(call);
  const consumer = call.params.record('consumer', {});
  return findTeam(call.params.text('team_slug', '') || consumer.text('sports_team', ''));
}

const neededTeam = (call: Call) => teamOf(call) ?? refuse(404, 'no such team');

/** Games go by the clock of the phone; answers are told in that of the servers. */
function atPhoneTime<T extends object>(call: Call, tell: (now: number) => T): T {
  const { ahead } = caller(call);
  const told = structuredClone(tell(Date.now() + ahead));
  moveTimes(told, -ahead);
  return told;
}

const drivers = () =>
  ['Wade Colter', 'Rosa Lindqvist', 'Buck Harlan', 'Tito Alvarez', 'June Park', 'Cal Whitaker'].map(
    (full_name, index) => ({
      rank: index + 1,
      wins: 6 - index,
      top5: 14 - 2 * index,
      driver: { full_name, headshot: `${SAMPLE_PICTURES}/players/nascar-${index}/head.png` },
    }),
  );
