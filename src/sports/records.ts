/** A team as its league lists it. `colors` is one text: "#203731,#ffb612". */
export interface LeagueTeam {
  slug?: string;
  team_name?: string;
  headshot?: string;
  colors?: string;
  /** "NFC North" */
  division?: string;
}
