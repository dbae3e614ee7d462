import { Lib } from '../lib/Lib';

/** The team that a screen is opened for, else the edition's, or the one that the member has picked. */
export const teamOf = (slug?: string): string =>
  slug ||
  (Lib.Program.isUniversal() ? undefined : Lib.Program.team().slug) ||
  Lib.Member.current.sports_team ||
  '';
