import { TimeHelper } from '../../lib/time/TimeHelper';

/** "MONDAY, JAN 5TH", or "" for a date that can't be read. */
export const dayTitle = (date: Date) =>
  Number.isNaN(date.getTime()) ? '' : TimeHelper.weekday(date).replace(' ', ', ').toUpperCase();
