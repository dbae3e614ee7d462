import { Lib } from '../lib/Lib';

/** Whether the edition has rosters. College editions always have. */
export const hasRosters = () => Lib.Program.isCollegeTeam() || Lib.Feature.isAvailable('rosters');
