import { Lib } from '../lib/Lib';

/** Whether the edition shows teams with their players. Those of colleges always do. */
export const hasRosters = () => Lib.Program.isCollegeTeam() || Lib.Feature.isAvailable('rosters');
