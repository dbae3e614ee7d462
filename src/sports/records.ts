/** A team as its league lists it. `colors` is one text: "#203731,#ffb612". */
export interface LeagueTeam {
  slug?: string;
  team_name?: string;
  headshot?: string;
  colors?: string;
  /** "NFC North" */
  division?: string;
}

/** A team as games, standings and the lists of a sport name it. */
export interface SportsTeamRecord {
  slug?: string;
  /** "Packers" */
  name?: string;
  /** "Green Bay" */
  region_label?: string;
  /** "GB" */
  abbr?: string;
  full_name?: string;
  fullname?: string;
  headshot?: string | null;
  colors?: string | null;
  /** "NFC" */
  league_conference?: string | null;
}

export interface Sport {
  /** "AB" */
  code?: string;
  /** "NFL" */
  abbr?: string;
}

interface PeriodRecord {
  name?: string | number;
  home_score?: number | string | null;
  away_score?: number | string | null;
}

export interface PlayRecord {
  /** "Period 2" */
  period_description?: string;
  team?: string | null;
  play_description?: string | null;
}

export interface ScheduleGameModel {
  id?: number | string;
  home_sports_team?: SportsTeamRecord | null;
  away_sports_team?: SportsTeamRecord | null;
  home_points?: number | null;
  away_points?: number | null;
  /** "scheduled", "pregame", "inprogress" or "complete". */
  game_status_internal?: string | null;
  game_start_time?: string | null;
  /** By this a schedule is sorted. */
  scheduled?: string | null;
  /** "Period 2" */
  game_period_pretty?: string | null;
  /** "7:42" */
  game_clock?: string | null;
  broadcast_network?: string | null;
  schedule_note?: string | null;
  period_scores?: {
    home_abbr?: string | null;
    away_abbr?: string | null;
    period?: PeriodRecord[] | null;
  } | null;
  last_play?: string | null;
  /** The first play first. */
  play_by_play?: PlayRecord[] | null;
}

/** A race is the game of a sport without teams. */
export interface RaceRecord extends ScheduleGameModel {
  /** "Gold Cup at Silver Loop" */
  game_name?: string | null;
  venue?: string | null;
  /** Spelled so by the service. */
  venu_image?: string | null;
}

export interface StandingsRow {
  division_rank?: number;
  wins?: number;
  losses?: number;
  ties?: number | null;
  /** "0.618" */
  win_pct?: string;
  sports_team?: SportsTeamRecord | null;
}

interface Division {
  name?: string;
  teams?: StandingsRow[] | null;
}

export interface StandingsRecord {
  season_start?: string | null;
  season_end?: string | null;
  /** "2026 Season" */
  season_label?: string;
  conferences?: { name?: string; divisions?: Division[] | null }[] | null;
}

export interface DriverStanding {
  rank?: number;
  wins?: number | null;
  top5?: number | null;
  driver?: { headshot?: string | null; full_name?: string } | null;
}

export interface DriverRecord {
  slug?: string;
  full_name?: string;
  car_number?: number | string | null;
  headshot?: string | null;
  action_shot?: string | null;
  /** Spelled so by the service. */
  sponser?: string | null;
}

/** A team or a player that the member follows. */
export interface SubscriptionRecord {
  id?: number;
  /** "team" or "player" */
  key_type?: string;
  /** The slug of the team or player. */
  key?: string;
  slug?: string;
  /** The edition that sells a team's gear. */
  program_id?: number;
  name?: string | null;
  fullname?: string;
  /** Of a player: the team. */
  team_name?: string | null;
  colors?: string | null;
  number?: string | null;
  position?: string | null;
  headshot?: string | null;
  actionshot?: string | null;
}

/** A player of a team's roster. */
export interface RosterPlayerRecord {
  slug?: string;
  full_name?: string;
  sports_team_slug?: string | null;
  jersey_number?: string | null;
  position_display?: string | null;
  headshot?: string | null;
  action_shot?: string | null;
  /** "1996-03-22" */
  birth_date?: string | null;
  birth_place?: string | null;
  height?: string | null;
  weight?: string | null;
  high_school?: string | null;
  college?: string | null;
  draft_year?: string | null;
  draft_round?: number | null;
  draft_pick?: number | null;
  years_experience?: number | null;
  /** In dollars a year. */
  salary?: number | null;
}

export interface PlayerStatistics {
  /** "2026 Season" */
  season?: string;
  statistic_groups?:
    | {
        group_name?: string;
        statistics?: { statistic_name?: string; value?: string | number | null }[] | null;
      }[]
    | null;
}

/** A player as the roster, the follows or the news know them, or with what all of them know. */
export interface PlayerRecord
  extends RosterPlayerRecord,
    Omit<SubscriptionRecord, keyof RosterPlayerRecord> {
  player_statistics?: PlayerStatistics | null;
}
