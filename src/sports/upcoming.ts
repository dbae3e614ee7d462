import type { ComponentType } from 'react';

declare module '../lib/Lib' {
  interface Upcoming {
    /** A team's picture in a circle, else its first letter. */
    TeamIcon: ComponentType<{ team: object; size?: number }>;
    Subscription: {
      /** The teams that the member follows. */
      getTeamSubscriptions(): TeamSubscription[];
      /** All teams and players that the member follows; nothing when they don't come. */
      getSubscriptions(): Promise<SubscriptionRecord[] | undefined>;
    };
    /** Both answer an empty record when there is none, and nothing when the service doesn't answer. */
    SportsData: {
      /** The game that runs, or the next one. */
      currentGame(params: { team_slug?: string | null }): Promise<GameRecord | undefined>;
      /** Of this season, or of the last one as long as this one has none. Writes into `params`. */
      getStandings(params: { team_slug?: string | null }): Promise<StandingsRecord | undefined>;
    };
    /** A game with both teams and the score. `isNext` calls it the next game. */
    ScheduleGame: ComponentType<{ game: GameRecord; isNext?: boolean; version?: 1 | 2 }>;
    /** The game that a team plays now, or next. */
    UpcomingGame: ComponentType<{ slug: string }>;
    /** How a team and its rivals stand. */
    StandingsWidget: ComponentType<{ slug?: string }>;
    /** The next races; `limit` leaves out the later ones. */
    NascarSchedule: ComponentType<{ limit?: number }>;
    /** The best drivers. */
    NascarStandings: ComponentType<{ limit?: number }>;
    Team: {
      /** "#203731, #ffb612" as a list of two or more, filled up with `fallback`. */
      parseColors(colors?: string | null, fallback?: string): string[];
    };
  }
}

declare module '../lib/Trigger' {
  interface Events {
    /** A heart was pressed. The server hears of it right after. */
    'Heart.subscription_change': undefined;
  }
}

/** A team as games and standings name it. */
export interface SportsTeamRecord {
  slug?: string;
  name?: string;
  region_label?: string;
  headshot?: string;
  /** One text: "#203731,#ffb612". */
  colors?: string;
}

export interface GameRecord {
  home_sports_team?: SportsTeamRecord | null;
  away_sports_team?: SportsTeamRecord | null;
  game_status_internal?: string;
}

export interface StandingsRow {
  division_rank?: number;
  wins?: number;
  losses?: number;
  ties?: number;
  /** "0.618" */
  win_pct?: string;
  sports_team?: SportsTeamRecord | null;
}

export interface StandingsRecord {
  season_label?: string;
  conferences?: { divisions?: { name?: string; teams?: StandingsRow[] }[] }[];
}

/** A team or a player that the member follows. */
export interface SubscriptionRecord {
  id?: number;
  key_type?: string;
  fullname?: string;
  team_name?: string | null;
  colors?: string | null;
  number?: string | null;
  position?: string | null;
  headshot?: string | null;
  actionshot?: string | null;
  slug?: string;
}

export interface TeamSubscription {
  id?: number;
  key?: string;
  program_id?: number;
  fullname?: string;
}
