import { TimeHelper } from './TimeHelper';

/** Whether a time is more than this number of days ago. A missing time counts as older. */
export const isOlderThan = (time: string | null | undefined, days: number) =>
  !time || TimeHelper.hasPassed(TimeHelper.add(new Date(time), days, 'days'));
