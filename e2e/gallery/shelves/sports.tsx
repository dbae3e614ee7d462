import { Lib, provide } from '../../../src/lib/Lib';
import { PlayerHeader } from '../../../src/sports/PlayerHeader';
import { NascarDriver } from '../../../src/sports/racing/NascarDriver';
import { NascarSchedule } from '../../../src/sports/racing/NascarSchedule';
import { NascarStandings } from '../../../src/sports/racing/NascarStandings';
import type { ScheduleGameModel, SubscriptionRecord } from '../../../src/sports/records';
import { ScheduleGame } from '../../../src/sports/ScheduleGame';
import { TeamSelector } from '../../../src/sports/TeamSelector';
import type { Shelf } from '../Shelf';

const picture = 'http://gallery.test/picture.png';
const tomorrow = new Date(Date.now() + 86_400_000).toISOString();

const team = (name: string, colors: string) => ({
  name,
  colors,
  headshot: picture,
  region_label: 'Green Bay',
  slug: name,
});
const packers = team('Packers', '#203731,#ffb612');
const bears = team('Bears', '#0b162a,#c83803');
const rows = [packers, bears, team('Lions', '#0076b6'), team('Vikings', '')];
const game: ScheduleGameModel = {
  home_sports_team: packers,
  away_sports_team: { ...bears, headshot: '', name: 'Commanders of the North' },
  game_start_time: tomorrow,
  game_status_internal: 'scheduled',
  broadcast_network: 'CBS',
};
const liveGame = {
  ...game,
  game_status_internal: 'inprogress',
  game_period_pretty: '2nd Quarter',
  game_clock: '7:42',
  home_points: 21,
  away_points: 14,
  last_play: 'Pass complete for 12',
  period_scores: {
    period: Array.from({ length: 16 }, (_, index) => ({
      name: index + 1,
      home_score: index % 3,
      away_score: 10,
    })),
  },
  play_by_play: [{}],
};
const drivers = ['Wade Colter', 'Rosa Lindqvist', 'Buck Harlan', 'Tito Alvarez'];
const names = ['Aaron Field', 'Bo Marsh', 'Cyrus Abernathy Longfellow', 'Dee Pike'];
const followed: SubscriptionRecord[] = [
  ...rows.map(({ name, ...one }, index) => ({
    ...one,
    id: 10 + index,
    key: name,
    key_type: 'team',
    fullname: name,
    program_id: index,
  })),
  ...names.map((fullname, id) => ({
    id,
    key: fullname,
    key_type: 'player',
    fullname,
    team_name: id > 1 ? 'Bears' : 'Packers',
    colors: (id > 1 ? bears : packers).colors,
    number: String(id * 7 || ''),
    position: 'Quarterback',
    headshot: id === 1 ? '' : picture,
  })),
];

const services = {
  SportsData: {
    currentGame: async () => liveGame,
    getTeamSchedule: async () =>
      ['Daytona International Speedway', 'Silver Loop'].map((venue, id) => ({
        ...game,
        id,
        venue,
        game_name: `Gold Cup at ${venue}`,
      })),
    getStandings: async ({ team_slug }: { team_slug?: string }) =>
      team_slug === 'nascar'
        ? drivers.map((full_name, index) => ({
            rank: index + 1,
            wins: 3 - index,
            driver: { full_name, headshot: index ? picture : '' },
          }))
        : {
            season_label: '2026 Season',
            conferences: [
              {
                divisions: [
                  {
                    name: 'NFC North',
                    teams: rows.map((sports_team, index) => ({
                      division_rank: index + 1,
                      wins: 10 - index,
                      losses: 6 + index,
                      ties: index % 2,
                      win_pct: '.618',
                      sports_team,
                    })),
                  },
                ],
              },
            ],
          },
  },
  Subscription: { getSubscriptions: async () => followed },
};

/** Renders a component with its own server data. The races need their own edition. */
function show(draw: () => ReturnType<Shelf[string]>, slug?: string) {
  return () => {
    for (const [name, service] of Object.entries(services)) provide({ [name]: () => service });
    Object.assign(Lib.Member.current, { sports_team: packers.slug, sports_team_icon: picture });
    if (slug) Lib.Program.current.slug = slug;
    return draw();
  };
}

const tile = (key: string) => show(() => Lib.TileRegistry.render(key, 'Gallery'));

export const sports: Shelf = {
  'next game': show(() => <ScheduleGame game={game} isNext />),
  'live game': show(() => <ScheduleGame game={liveGame} />),
  'a player of whom little is known': show(() => <PlayerHeader player={{ name: 'Bo Marsh' }} />),
  'team standings': tile('team_standings'),
  'team schedule': tile('team_schedule'),
  players: tile('players'),
  'team selector': show(() => <TeamSelector program_ids={[1]} />),
};

export const races: Shelf = {
  races: show(() => <NascarSchedule limit={2} />, 'track-perks'),
  drivers: show(() => <NascarStandings limit={6} />, 'track-perks'),
  driver: show(
    () => (
      <NascarDriver
        driver={{
          slug: 'wade',
          full_name: 'Wade Colter',
          car_number: 42,
          sponser: 'Harbor Oil',
          headshot: picture,
          action_shot: picture,
        }}
      />
    ),
    'track-perks',
  ),
};
