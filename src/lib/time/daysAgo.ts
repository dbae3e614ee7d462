import { TimeHelper } from './TimeHelper';

/** The local date so many days ago, as the day keys have it: "2026-03-22". */
export function daysAgo(count: number, from = new Date()) {
  return TimeHelper.str_date(new Date(from.getFullYear(), from.getMonth(), from.getDate() - count));
}
