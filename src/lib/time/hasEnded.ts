import { TimeHelper } from './TimeHelper';

/** Whether an end time has passed, by the phone's clock. A missing one never passes. */
export const hasEnded = (end?: Date | string | null) => Boolean(end) && TimeHelper.hasPassed(end);
