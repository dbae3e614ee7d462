/*
 * Makes up a sports calendar from the clock and the ids of the teams. Nothing is stored: weekOf
 * turns the time into a week, rivalIn picks the opponent, and gameIn derives kickoff, status and
 * scores from these. The same game therefore looks the same from both teams and in each request,
 * and only grows as time passes. Standings replay the season's games through gameIn, so they agree
 * with the scores shown. Races share the weeks but have no teams.
 */
import { DAY, HOUR } from '../time';
import { rivalsOf, type Team } from './teams';

const WEEK = 7 * DAY;
const DURATION = 3 * HOUR;
/** A Sunday at the hour when games start. */
const FIRST_KICKOFF = Date.UTC(2020, 0, 5, 18);
/**
 * Counted in weeks. Seasons follow one another without a break, from the week of the first
 * kickoff.
 */
const SEASON = 20;
const NETWORKS = ['CBS', 'FOX', 'NBC', 'ESPN'];
const PLAYS: Record<string, string[]> = {
  NFL: ['Kickoff returned to the 25', 'Pass complete for 12', 'Run up the middle for 4'],
  NHL: ['Faceoff won at center ice', 'Wrist shot saved', 'Slap shot off the post'],
};

/** Each team plays one game a week, against all other teams of its league in turn. */
export function gamesOf(team: Team, now: number) {
  // The list starts one week back, so it opens with a finished game, followed by this week's game
  // and the next seven. currentGame relies on this order, because it takes the first game that
  // isn't over.
  const week = weekOf(now);
  return Array.from({ length: 9 }, (_, index) => gameIn(team, week - 1 + index, now));
}

/** The team's current game, or its next one. */
export const currentGame = (team: Team, now: number) =>
  gamesOf(team, now).find((game) => !isOver(game));

export function standings(team: Team, now: number) {
  // Only the running season counts. In week 47 it started in week 40.
  const start = startOfSeason(weekOf(now));
  const rows = rivalsOf(team).map((rival) => rowOf(rival, start, now));
  // Only wins decide the rank. Teams with equal wins stay in the order of the league, because
  // sorting is stable, but still get different ranks.
  const best = (one: { wins: number }, other: { wins: number }) => other.wins - one.wins;
  const divisions = group(rows, ({ sports_team }) => sports_team.division).map(([name, teams]) => ({
    name,
    teams: teams.sort(best).map((row, index) => ({
      ...row,
      division_rank: index + 1,
      sports_team: shown(row.sports_team),
    })),
  }));
  // The team's own conference and division come first.
  const own = (name: string) => Number(team.division.startsWith(name));
  // The sort moves only the team's own division to the front. The groups made from this list keep
  // its order, so that division also comes first within its conference.
  const sorted = divisions.sort((one, other) => own(other.name) - own(one.name));
  // The first word of a division's name is its conference.
  const conferences = group(sorted, ({ name }) => name.split(' ')[0] ?? name);
  const year = new Date(now).getUTCFullYear();
  return {
    season_start: timeOf(start),
    season_end: timeOf(start + SEASON),
    season_label: `${year} Season`,
    conferences: conferences
      .map(([name, divisions]) => ({ name, divisions }))
      .sort((one, other) => own(other.name) - own(one.name)),
  };
}

function rowOf(team: Team, start: number, now: number) {
  // The current week is included, and its game is dropped below if it isn't over yet. Right after
  // a season starts, no games may be left.
  const weeks = Array.from({ length: weekOf(now) - start + 1 }, (_, index) => start + index);
  const games = weeks.map((week) => gameIn(team, week, now)).filter(isOver);
  // The difference is seen from this team: positive for a win, whether at home or away.
  const points = games.map(({ home_sports_team_id, home_points, away_points }) =>
    home_sports_team_id === team.id ? home_points - away_points : away_points - home_points,
  );
  const wins = points.filter((difference) => difference > 0).length;
  const ties = points.filter((difference) => difference === 0).length;
  // A tie counts as half a win: 3 wins, 1 tie and 1 loss give 3.5 / 5, shown as "0.700". Without
  // games, the division by 1 gives "0.000" instead of NaN.
  const share = (wins + ties / 2) / (games.length || 1);
  return {
    wins,
    losses: games.length - wins - ties,
    ties,
    win_pct: share.toFixed(3),
    sports_team: team,
  };
}

const isOver = ({ game_status_internal }: { game_status_internal: string }) =>
  game_status_internal === 'complete';

function gameIn(team: Team, week: number, now: number) {
  const rival = rivalIn(team, week);
  // In odd weeks the team with the lower id is at home, in even weeks the other one. Both teams
  // reach the same answer, so their calendars show one and the same game.
  const isHome = week % 2 ? team.id < rival.id : team.id > rival.id;
  const [home, away] = isHome ? [team, rival] : [rival, team];
  // Kickoffs are spread over four hours by the home team's id: id 5 gives 15 % 4 = 3, so three
  // hours after the first.
  const start = FIRST_KICKOFF + week * WEEK + ((home.id * 3) % 4) * HOUR;
  const length = team.league === 'NHL' ? 3 : 4;
  // A period counts as soon as it begins. After 90 of 180 minutes, a game of three periods is at
  // 1.5, so two are shown. The limits keep it at 0 before the start and at the full length
  // afterwards.
  const played = Math.min(length, Math.max(0, Math.ceil(((now - start) / DURATION) * length)));
  const status = now < start ? 'scheduled' : now < start + DURATION ? 'inprogress' : 'complete';
  const periods = Array.from({ length: played }, (_, index) => ({
    name: String(index + 1),
    home_score: pointsIn(home, week, index),
    away_score: pointsIn(away, week, index),
  }));
  const game_start_time = new Date(start).toISOString();
  const plays = PLAYS[team.league] ?? [];
  return {
    id: week * 100 + home.id,
    game_name: `${away.team_name} at ${home.team_name}`,
    game_start_time,
    scheduled: game_start_time,
    game_status_internal: status,
    game_period_pretty: status === 'inprogress' ? `Period ${played}` : null,
    game_clock: status === 'inprogress' ? '7:42' : null,
    broadcast_network: NETWORKS[home.id % NETWORKS.length],
    home_sports_team_id: home.id,
    home_sports_team: shown(home),
    home_points: periods.reduce((sum, { home_score }) => sum + home_score, 0),
    away_sports_team_id: away.id,
    away_sports_team: shown(away),
    away_points: periods.reduce((sum, { away_score }) => sum + away_score, 0),
    period_scores: { home_abbr: home.abbr, away_abbr: away.abbr, period: periods },
    last_play: played ? plays[week % plays.length] : null,
    play_by_play: periods.flatMap(({ name }) =>
      plays.map((play_description, index) => ({
        period_description: `Period ${name}`,
        team: index % 2 ? home.name : away.name,
        play_description,
      })),
    ),
    schedule_note: null,
    week_number: week - startOfSeason(week) + 1,
    year: new Date(start).getUTCFullYear(),
  };
}

/** The fields of a team in games and standings. */
const shown = ({ slug, name, region_label, abbr, colors, fullname, headshot }: Team) => ({
  slug,
  name,
  region_label,
  abbr,
  colors,
  fullname,
  headshot,
});

/** All teams of a league play one another: one keeps its place while the others rotate. */
function rivalIn(team: Team, week: number): Team {
  // The team has to be the very object in this list. A copy, such as the result of shown, would
  // not be found.
  const league = rivalsOf(team);
  const last = league.length - 1;
  const index = league.indexOf(team);
  // The round in which two teams meet is the sum of their places, modulo last. The last team has
  // no place in the rotation, so the other's place counts twice. With four teams, round 0 pairs 0
  // with 3 and 1 with 2, round 1 pairs 0 with 1 and 2 with 3. This works out only for an even
  // number of teams.
  const roundOf = (other: number) => {
    if (index === last) return (2 * other) % last;
    return (index + (other === last ? index : other)) % last;
  };
  const rival = league.find((other, index) => other !== team && roundOf(index) === week % last);
  return rival ?? team;
}

/** A score that looks random, but is the same for each request. */
function pointsIn(team: Team, week: number, period: number): number {
  // The digits after the decimal point of a large sine serve as the random number, from 0 to just
  // under 1. With 0.5, an NFL team gets 6 of at most 12 points, and others get 1 of at most 2.
  const chance = Math.abs(Math.sin(team.id * 31 + week * 7 + period) * 10_000) % 1;
  return team.league === 'NFL' ? Math.floor(chance * 5) * 3 : Math.floor(chance * 3);
}

const weekOf = (time: number) => Math.floor((time - FIRST_KICKOFF) / WEEK);

const startOfSeason = (week: number) => Math.floor(week / SEASON) * SEASON;

const timeOf = (week: number) => new Date(FIRST_KICKOFF + week * WEEK).toISOString();

/**
 * Groups appear in the order of their first entry, which standings depends on. Their arrays are
 * new, so sorting one leaves the original list as it was.
 */
function group<T>(list: T[], nameOf: (entry: T) => string): [string, T[]][] {
  const groups = new Map<string, T[]>();
  for (const entry of list) {
    groups.set(nameOf(entry), [...(groups.get(nameOf(entry)) ?? []), entry]);
  }
  return [...groups];
}

/** The NASCAR races, which have no teams. */
export function races(now: number) {
  const tracks = [
    'Daytona International Speedway',
    'Atlanta Motor Speedway',
    'Silver Loop',
    'Dune Oval',
  ];
  return Array.from({ length: 8 }, (_, index) => {
    // Three names and four tracks take turns, so a pair comes back after twelve weeks. Week 48 is
    // the Gold Cup at the first track.
    const week = weekOf(now) + index;
    const venue = tracks[week % tracks.length];
    return {
      id: week,
      game_name: `${['Gold Cup', 'Night 400', 'Summer 500'][week % 3]} at ${venue}`,
      venue,
      venu_image: null,
      game_start_time: new Date(FIRST_KICKOFF + week * WEEK + 2 * HOUR).toISOString(),
      broadcast_network: NETWORKS[week % NETWORKS.length],
    };
  });
}
