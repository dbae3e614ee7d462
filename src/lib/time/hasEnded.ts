import { TimeHelper } from './TimeHelper';

/** Whether something has ended, by the phone's time; without an end it never does. */
export const hasEnded = (end?: Date | string | null) => Boolean(end) && TimeHelper.hasPassed(end);
