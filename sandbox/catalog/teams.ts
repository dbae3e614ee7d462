/*
 * Provides a fixed catalog of teams and computes their players on demand instead of storing them.
 * Each team is built once while the module loads, and its position in the list becomes part of the
 * number from which its players' details are derived. That number is also written into a player's
 * slug, so a lookup can work backwards from the slug to the team and the place in the roster. The
 * order of the teams and the size of a roster therefore determine which player a slug means.
 */
import { SAMPLE_PICTURES } from '../../src/devtools/samples/sampleData';

/** The leagues of the sports service with its codes for them. */
export const leagues = [
  { code: 'AB', abbr: 'NFL', sport_name: 'NFL Football' },
  { code: 'AD', abbr: 'NHL', sport_name: 'NHL Hockey' },
];

/**
 * Both types follow from what the functions return, so a field added there becomes part of the
 * type by itself.
 */
export type Team = ReturnType<typeof team>;
export type Player = ReturnType<typeof playerIn>;

/**
 * Has to be initialized above `teams`, whose calls of `team` increase it during loading. IDs start
 * at 1 and follow the order of the list, so a new team at the end leaves the existing IDs alone.
 */
let lastId = 0;

function team(league: string, division: string, region: string, name: string, colors: string) {
  lastId += 1;
  // "NFL", "Green Bay" and "Packers" become "nfl-green-bay-packers". With the league and the name
  // in it, the slug differs even for two teams from the same city.
  const words = `${league} ${region} ${name}`.toLowerCase().replaceAll('.', '');
  const slug = words.replaceAll(' ', '-');
  // The first letter of each word. A region of several words is abbreviated by these, "Green Bay"
  // to "GB", and a single word by its first three letters, "Baltimore" to "BAL". Teams that share
  // a region share the abbreviation too.
  const initials = region.split(' ').map(([first]) => first);
  return {
    id: lastId,
    /** The ID of the edition that sells the team's gear. */
    program_id: 100 + lastId,
    slug,
    league,
    name,
    region_label: region,
    team_name: `${region} ${name}`,
    full_name: `${region} ${name}`,
    fullname: `${region} ${name}`,
    abbr: initials.length > 1 ? initials.join('') : region.slice(0, 3).toUpperCase(),
    colors,
    division,
    league_conference: division.split(' ')[0] ?? division,
    sport_name: leagues.find(({ abbr }) => abbr === league)?.sport_name,
    headshot: `${SAMPLE_PICTURES}/teams/${slug}.png`,
  };
}

export const teams: Team[] = [
  team('NFL', 'AFC North', 'Baltimore', 'Ravens', '#241773,#9e7c0c'),
  team('NFL', 'AFC North', 'Cincinnati', 'Bengals', '#fb4f14,#000000'),
  team('NFL', 'AFC North', 'Cleveland', 'Browns', '#311d00,#ff3c00'),
  team('NFL', 'AFC North', 'Pittsburgh', 'Steelers', '#101820,#ffb612'),
  team('NFL', 'AFC South', 'Houston', 'Texans', '#03202f,#a71930'),
  team('NFL', 'AFC South', 'Indianapolis', 'Colts', '#002c5f,#a2aaad'),
  team('NFL', 'AFC South', 'Jacksonville', 'Jaguars', '#006778,#d7a22a'),
  team('NFL', 'AFC South', 'Tennessee', 'Titans', '#0c2340,#4b92db'),
  team('NFL', 'AFC East', 'Buffalo', 'Bills', '#00338d,#c60c30'),
  team('NFL', 'AFC East', 'Miami', 'Dolphins', '#008e97,#fc4c02'),
  team('NFL', 'AFC East', 'New England', 'Patriots', '#002244,#c60c30'),
  team('NFL', 'AFC East', 'New York', 'Jets', '#125740,#ffffff'),
  team('NFL', 'AFC West', 'Denver', 'Broncos', '#fb4f14,#002244'),
  team('NFL', 'AFC West', 'Kansas City', 'Chiefs', '#e31837,#ffb81c'),
  team('NFL', 'AFC West', 'Las Vegas', 'Raiders', '#000000,#a5acaf'),
  team('NFL', 'AFC West', 'Los Angeles', 'Chargers', '#0080c6,#ffc20e'),
  team('NFL', 'NFC North', 'Chicago', 'Bears', '#0b162a,#c83803'),
  team('NFL', 'NFC North', 'Detroit', 'Lions', '#0076b6,#b0b7bc'),
  team('NFL', 'NFC North', 'Green Bay', 'Packers', '#203731,#ffb612'),
  team('NFL', 'NFC North', 'Minnesota', 'Vikings', '#4f2683,#ffc62f'),
  team('NFL', 'NFC South', 'Atlanta', 'Falcons', '#a71930,#000000'),
  team('NFL', 'NFC South', 'Carolina', 'Panthers', '#0085ca,#101820'),
  team('NFL', 'NFC South', 'New Orleans', 'Saints', '#101820,#d3bc8d'),
  team('NFL', 'NFC South', 'Tampa Bay', 'Buccaneers', '#d50a0a,#34302b'),
  team('NFL', 'NFC East', 'Dallas', 'Cowboys', '#003594,#869397'),
  team('NFL', 'NFC East', 'New York', 'Giants', '#0b2265,#a71930'),
  team('NFL', 'NFC East', 'Philadelphia', 'Eagles', '#004c54,#a5acaf'),
  team('NFL', 'NFC East', 'Washington', 'Commanders', '#5a1414,#ffb612'),
  team('NFL', 'NFC West', 'Arizona', 'Cardinals', '#97233f,#ffb612'),
  team('NFL', 'NFC West', 'Los Angeles', 'Rams', '#003594,#ffa300'),
  team('NFL', 'NFC West', 'San Francisco', '49ers', '#aa0000,#b3995d'),
  team('NFL', 'NFC West', 'Seattle', 'Seahawks', '#002244,#69be28'),
  team('NHL', 'Eastern Bay', 'Harbor City', 'Breakers', '#0b3c5d,#d9b310'),
  team('NHL', 'Eastern Bay', 'Port Merrow', 'Lanterns', '#7a1f2b,#f2c14e'),
  team('NHL', 'Eastern Bay', 'Salt Point', 'Skippers', '#1b6b72,#ffffff'),
  team('NHL', 'Eastern Bay', 'Gull Island', 'Gales', '#3b4a5a,#e4572e'),
  team('NHL', 'Western Range', 'Cedar Falls', 'Lumberjacks', '#1f4d2e,#d9b26f'),
  team('NHL', 'Western Range', 'Iron Ridge', 'Miners', '#2d2d2d,#f28c28'),
  team('NHL', 'Western Range', 'Snow Valley', 'Yetis', '#3f6fb5,#dfe9f5'),
  team('NHL', 'Western Range', 'Red Mesa', 'Coyotes', '#9c3b1b,#f4d9a8'),
];

/**
 * Needs the exact slug in lower case, and returns undefined if no team has it.
 */
export const findTeam = (slug: string) => teams.find((team) => team.slug === slug);

/**
 * All teams of the same league, including the given one.
 */
export const rivalsOf = ({ league }: Team) => teams.filter((team) => team.league === league);

const FIRST = 'Aaron,Ben,Caleb,Dante,Evan,Felix,Grant,Hugo,Isaac,Jonas,Kofi,Liam,Mateo,Noah';
const LAST =
  'Abbott,Bishop,Castro,Dawson,Ellis,Foster,Griffin,Hayes,Ibarra,Jensen,Keller,Lawson,Monroe,Novak';
/**
 * The keys are the `league` values of the teams. Players of a league without an entry get an empty
 * position.
 */
const POSITIONS: Record<string, string[]> = {
  NFL: ['Quarterback', 'Running Back', 'Wide Receiver', 'Tight End', 'Linebacker', 'Cornerback'],
  NHL: ['Goalkeeper', 'Center', 'Left Wing', 'Right Wing', 'Defenseman'],
};
/**
 * Both `playerIn` and `findPlayer` calculate with this size, so a change gives the players of
 * every team but the first other slugs.
 */
const ROSTER_SIZE = 14;

/** The made-up players of a team, which are the same after each start. */
export function rosterOf(team: Team) {
  return Array.from({ length: ROSTER_SIZE }, (_, index) => playerIn(team, index));
}

export function findPlayer(slug: string) {
  // The last part of the slug is a hexadecimal number: "nfl-player-000f" gives 15, which is team
  // 15 / 14 = 1, rounded down, and player 15 % 14 = 1. Text that isn't a number gives NaN, for
  // which there is no team.
  const number = Number.parseInt(slug.split('-').at(-1) ?? '', 16);
  const team = teams[Math.floor(number / ROSTER_SIZE)];
  const player = team && playerIn(team, number % ROSTER_SIZE);
  // Parsing is lenient, so the slug is compared with that of the player found. This turns down a
  // wrong league, missing zeros or extra characters after the number.
  return player?.slug === slug ? player : undefined;
}

function playerIn(team: Team, index: number) {
  // Different for each player of the catalog. The team must be an object from `teams` itself: for
  // a copy, `indexOf` returns -1 and the seed becomes negative.
  const seed = teams.indexOf(team) * ROSTER_SIZE + index;
  // Stepping by 3 through 14 names reaches each of them once per roster, and pairs them
  // differently from the last names. Seed 15 gives 45 % 14 = 3, "Dante", and index 1 gives
  // "Bishop".
  const first_name = pick(FIRST.split(','), seed * 3);
  const last_name = pick(LAST.split(','), index);
  const slug = `${team.league.toLowerCase()}-player-${seed.toString(16).padStart(4, '0')}`;
  const position = pick(POSITIONS[team.league] ?? [], index);
  const full_name = `${first_name} ${last_name}`;
  // The results are multiples of 11 up to 88. A remainder of 0, as for seed 9, becomes 1.
  const jersey_number = String((seed * 11) % 99 || 1);
  const headshot = `${SAMPLE_PICTURES}/players/${slug}/head.png`;
  const action_shot = `${SAMPLE_PICTURES}/players/${slug}/action.png`;
  // The remaining details use remainders of the seed, so they stay in range for any player. The
  // raw position keeps only the capitals, "WR" for "Wide Receiver".
  return {
    slug,
    full_name,
    first_name,
    last_name,
    abbr_name: `${first_name[0]}. ${last_name}`,
    is_player: true,
    is_coach: false,
    jersey_number,
    position_display: position,
    position_raw: position.replace(/[a-z ]/g, ''),
    headshot,
    action_shot,
    birth_date: `${1989 + (seed % 13)}-0${1 + (seed % 9)}-1${seed % 9}`,
    birth_place: pick(['Tulsa, OK', 'Dayton, OH', 'Mobile, AL', 'Reno, NV'], seed),
    height: `6-${seed % 7}`,
    weight: String(190 + (seed % 60)),
    college: pick(['Lakeshore State', 'Pinecrest', 'Northern Plains', 'Bayview'], seed),
    high_school: pick(['Central High', 'Oak Hill', 'Riverside'], seed),
    draft_year: String(2012 + (seed % 12)),
    draft_round: 1 + (seed % 7),
    draft_pick: 1 + (seed % 32),
    years_experience: 1 + (seed % 11),
    salary: 900_000 + seed * 21_500,
    age: 22 + (seed % 13),
    sports_team_id: team.id,
    sports_team_slug: team.slug,
  };
}

/**
 * Starts over at the end of the list. An empty list gives an empty string, because the remainder
 * by 0 is NaN.
 */
const pick = (list: string[], seed: number) => list[seed % list.length] ?? '';
