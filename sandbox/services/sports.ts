/*
 * Answers the app's requests for leagues, teams, players, games and standings from the catalogue.
 * Requests about a team find it through teamOf(), which also checks the key; requireTeam() adds a
 * 404 for those that can't do without one. Whatever depends on the time goes through
 * atPhoneTime(), because the phone's clock may differ from the sandbox's. Racing has no team to
 * look up, so the schedule and the standings check for "nascar" first.
 */
import { SAMPLE_PICTURES } from '../../src/devtools/samples/sampleData';
import { currentGame, gamesOf, races, standings } from '../catalog/games';
import { findPlayer, findTeam, leagues, rosterOf, teams } from '../catalog/teams';
import { refuse } from '../request';
import type { Call, Routes } from '../routes';
import { moveTimes } from '../time';
import { caller, needKey } from './caller';

export function register(routes: Routes): void {
  const sports = routes.under('/sports/api/v1/sports_data');

  sports.get('/sports', (call) => {
    needKey(call);
    const sports = leagues.map(({ code, abbr }) => ({ code, abbr }));
    return [{ code: 'A1', abbr: 'Nearby Teams' }, ...sports];
  });

  sports.get('/teams', (call) => {
    needKey(call);
    const code = call.params.record('sport').text('code');
    const league = leagues.find((league) => league.code === code);
    // An unknown code leaves the league undefined, so the answer is an empty list rather than an
    // error.
    return teams
      .filter((team) => team.league === league?.abbr)
      .map(({ slug, full_name, fullname, league_conference, sport_name, colors, headshot }) => ({
        slug,
        full_name,
        fullname,
        league_conference,
        sport_name,
        colors,
        headshot,
      }));
  });

  sports.get('/team_roster', (call) => rosterOf(requireTeam(call)));

  sports.get('/player', (call) => {
    needKey(call);
    const player = findPlayer(call.params.text('player_slug'));
    if (!player) refuse(404, 'no such player');
    const { position_display, salary } = player;
    const statistics = ['Games', 'Starts', 'Points'].map((statistic_name, index) => ({
      statistic_name,
      value: 4 + ((salary * (index + 2)) % 13),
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
    // Decided before requireTeam() is called, which would look for a team of that name.
    const isRacing = call.params.text('team_slug', '') === 'nascar';
    return atPhoneTime(call, (now) => (isRacing ? races(now) : gamesOf(requireTeam(call), now)));
  });

  sports.get('/current_game', (call) => {
    // Without a team there is no current game either, and the answer is empty instead of a 404.
    const team = teamOf(call);
    return atPhoneTime(call, (now) => team && currentGame(team, now));
  });

  sports.get('/standings', (call) => {
    if (call.params.text('team_slug') === 'nascar') return drivers();
    return atPhoneTime(call, (now) => standings(requireTeam(call), now));
  });

  routes.get('/sports/api/v2/sports_teams', (call) => {
    needKey(call);
    // Here the league comes as its abbreviation, not as the code that the older route takes.
    const league = call.params.text('league');
    return teams
      .filter((team) => team.league === league)
      .map(({ slug, team_name, full_name, headshot, colors, division }) => ({
        slug,
        team_name,
        full_name,
        headshot,
        colors,
        division,
      }));
  });
}

/** The requested team. Without one, it is the member's team. */
function teamOf(call: Call) {
  needKey(call);
  const consumer = call.params.record('consumer', {});
  // An empty slug counts as none, so it also falls back to the member's team.
  return findTeam(call.params.text('team_slug', '') || consumer.text('sports_team', ''));
}

const requireTeam = (call: Call) => teamOf(call) ?? refuse(404, 'no such team');

/** Finds games by the time on the phone, and converts their times to the clock of the sandbox. */
function atPhoneTime<Games extends object | undefined>(call: Call, find: (now: number) => Games) {
  const { ahead } = caller(call);
  // The copy is needed because moveTimes() changes its argument, which may belong to the
  // catalogue. If the phone is an hour ahead, a game at 20:00 on its clock comes back as 19:00.
  const found = structuredClone(find(Date.now() + ahead));
  if (found) moveTimes(found, -ahead);
  return found;
}

/**
 * Wins and top-five places fall with the rank: the driver at index 4 is fifth, with 2 wins and 6
 * top-five places.
 */
const drivers = () =>
  ['Wade Colter', 'Rosa Lindqvist', 'Buck Harlan', 'Tito Alvarez', 'June Park', 'Cal Whitaker'].map(
    (full_name, index) => ({
      rank: index + 1,
      wins: 6 - index,
      top5: 14 - 2 * index,
      driver: { full_name, headshot: `${SAMPLE_PICTURES}/players/nascar-${index}/head.png` },
    }),
  );
