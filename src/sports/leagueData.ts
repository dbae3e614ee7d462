import { TestMode } from '../lib/edition/TestMode';
import { Lib } from '../lib/Lib';
import { useServerData } from '../lib/server/useServerData';
import { TimeHelper } from '../lib/time/TimeHelper';
import type {
  DriverStanding,
  PlayerRecord,
  RaceRecord,
  RosterPlayerRecord,
  ScheduleGameModel,
  Sport,
  SportsTeamRecord,
  StandingsRecord,
} from './records';

declare module '../lib/server/useServerData' {
  interface ServerData {
    'current game': ScheduleGameModel;
    'team schedule': ScheduleGameModel[];
    standings: StandingsRecord;
    roster: RosterPlayerRecord[];
    player: PlayerRecord;
    sports: Sport[];
    'teams of sport': SportsTeamRecord[];
    races: RaceRecord[];
    drivers: DriverStanding[];
  }
}

/** A team's current game or its next one. Without any, it is an empty record. */
export const useCurrentGame = (team_slug: string, enabled?: boolean) =>
  useServerData(['current game', team_slug], () => Lib.SportsData.currentGame({ team_slug }), {
    // A game that is over is soon replaced by the next one.
    refreshEvery: (game) => (game && hasBegun(game) ? whilePlayed : undefined),
    enabled,
  });

/** A team's games since last week, including all future ones. Without a team, the list is empty. */
export const useTeamSchedule = (team_slug: string) =>
  useServerData(
    ['team schedule', team_slug],
    async () => {
      if (!team_slug) return [];
      const games = await Lib.SportsData.getTeamSchedule({ team_slug, all: true });
      return games?.filter(isRecent).sort(bySchedule);
    },
    {
      refreshEvery: (games) =>
        games?.some((game) => hasBegun(game) && !isOver(game)) ? whilePlayed : undefined,
    },
  );

/** The latest record of a game that may have been opened a while ago. */
export function useLatestGame(game: ScheduleGameModel): ScheduleGameModel {
  const { data: games } = useTeamSchedule(game.home_sports_team?.slug ?? '');
  return games?.find(({ id }) => id !== undefined && id === game.id) ?? game;
}

const whilePlayed = 300_000;

const isOver = ({ game_status_internal }: ScheduleGameModel) => game_status_internal === 'complete';

const hasBegun = ({ game_status_internal, game_start_time }: ScheduleGameModel) =>
  game_status_internal === 'inprogress' ||
  Boolean(game_start_time && TimeHelper.hasPassed(game_start_time));

const isRecent = ({ game_start_time }: ScheduleGameModel) =>
  TestMode.testing || Date.parse(game_start_time ?? '') > TimeHelper.after(-7, 'days').getTime();

/** Games without a scheduled time come last. */
const bySchedule = (one: ScheduleGameModel, other: ScheduleGameModel) =>
  Number(!one.scheduled) - Number(!other.scheduled) ||
  Date.parse(one.scheduled ?? '') - Date.parse(other.scheduled ?? '') ||
  0;

/** The standings of a team's division, or with the scope "league" those of all divisions. */
export const useStandings = (team_slug: string, scope?: 'league') =>
  useServerData(['standings', team_slug, scope], async () => {
    if (!team_slug) return {};
    const standings = await Lib.SportsData.getStandings({ team_slug, scope });
    return standings && withLists(standings);
  });

/** Puts an empty list in the place of anything else that the service sent for one. */
function withLists(standings: StandingsRecord | DriverStanding[]): StandingsRecord {
  if (Array.isArray(standings)) return {};
  const conferences = listFrom(standings.conferences).map((conference) => ({
    ...conference,
    divisions: listFrom(conference.divisions).map((division) => ({
      ...division,
      teams: listFrom(division.teams),
    })),
  }));
  return { ...standings, conferences };
}

const listFrom = <Item>(list?: Item[] | null) => (Array.isArray(list) ? list : []);

export const useRoster = (team_slug: string) =>
  useServerData(['roster', team_slug], async () =>
    team_slug ? Lib.SportsData.getTeamRoster({ team_slug }) : [],
  );

export const usePlayer = (slug = '') =>
  useServerData(['player', slug], () => Lib.SportsData.getPlayer(slug), { enabled: slug !== '' });

/** All sports with teams. */
export const useSports = () =>
  useServerData(['sports'], async () => {
    const sports = await Lib.SportsData.getSports();
    return sports?.filter(({ abbr }) => abbr !== 'NASCAR');
  });

/** The teams of a sport, which is given by its code, such as "AB" for football. */
export const useTeams = (code: string) =>
  useServerData(['teams of sport', code], () => Lib.SportsData.getTeams({ code }));

/** The schedule of NASCAR. */
export const useRaces = (enabled: boolean) =>
  useServerData(['races'], () => Lib.SportsData.getTeamSchedule({ team_slug: 'nascar' }), {
    enabled,
  });

export const useDrivers = (enabled: boolean) =>
  useServerData(
    ['drivers'],
    async () => {
      const standings = await Lib.SportsData.getStandings({ team_slug: 'nascar' });
      return standings && (Array.isArray(standings) ? standings : []);
    },
    { enabled },
  );
