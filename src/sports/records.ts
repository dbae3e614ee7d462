/** A team in the list of its league. `colors` is one text: "#203731,#ffb612". */
export interface LeagueTeam {
  slug?: string;
  team_name?: string;
  headshot?: string;
  colors?: string;
  /** "NFC North" */
  division?: string;
}

/** A team in games, standings and the lists of a sport. */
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
  /** The time by which schedules are sorted. */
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
  /** The plays in their order. */
  play_by_play?: PlayRecord[] | null;
}

/** A race of NASCAR, which the service treats as a game without teams. */
export interface RaceRecord extends ScheduleGameModel {
  /** "Gold Cup at Silver Loop" */
  game_name?: string | null;
  venue?: string | null;
  /** The service spells it like this. */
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
  /** The service spells it like this. */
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
  /** The ID of the edition that sells the team's gear. */
  program_id?: number;
  name?: string | null;
  fullname?: string;
  /** The team of a player. */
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
  /** The yearly salary in dollars. */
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

/** A player of a roster, of the favourites or of the news feed, or a combination of these records. */
export interface PlayerRecord
  extends RosterPlayerRecord,
    Omit<SubscriptionRecord, keyof RosterPlayerRecord> {
  player_statistics?: PlayerStatistics | null;
}
