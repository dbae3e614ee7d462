import { TimeHelper } from '../../lib/time/TimeHelper';

/** MONDAY, JAN 5TH */
export const dayTitle = (date: Date) => TimeHelper.weekday(date).replace(' ', ', ').toUpperCase();
