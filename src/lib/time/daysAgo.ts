import { serverNow } from '../server/serverClock';
import { TimeHelper } from './TimeHelper';

/**
 * Returns the date a number of days ago in the phone's time zone, such as "2026-03-22". It doesn't depend on the
 * phone's clock, which may be wrong.
 */
export function daysAgo(count: number) {
  const now = new Date(serverNow());
  return TimeHelper.str_date(new Date(now.getFullYear(), now.getMonth(), now.getDate() - count));
}
