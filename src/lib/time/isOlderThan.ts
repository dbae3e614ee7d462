import { TimeHelper } from './TimeHelper';

/** Whether a time lies more than so many days back; no time counts as long ago. */
export const isOlderThan = (time: string | null | undefined, days: number) =>
  !time || TimeHelper.hasPassed(TimeHelper.add(new Date(time), days, 'days'));
