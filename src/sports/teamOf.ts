import { Lib } from '../lib/Lib';

/** Returns the given team, or the edition's team, or the one that the member has picked. */
export const teamOf = (slug?: string): string =>
  slug ||
  (Lib.Program.isUniversal() ? undefined : Lib.Program.team().slug) ||
  Lib.Member.current.sports_team ||
  '';
