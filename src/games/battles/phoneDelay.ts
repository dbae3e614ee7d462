import { Util } from '../../lib/Util';

/** After the hour, the server may need this time to decide the battles. */
export const shortestDelay = 2000;
/** After this time, all phones have asked. */
export const longestDelay = 5000;

/**
 * All phones hear of a turn or the end of an hour at the same moment. Each phone waits for a different time before
 * it loads the changes, so that their requests spread out.
 */
export const phoneDelay = shortestDelay + Util.rand(longestDelay - shortestDelay);
