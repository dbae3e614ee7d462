import { TimeHelper } from './TimeHelper';

/** Returns the local date a number of days ago, such as "2026-03-22". */
export function daysAgo(count: number, from = new Date()) {
  return TimeHelper.str_date(new Date(from.getFullYear(), from.getMonth(), from.getDate() - count));
}
