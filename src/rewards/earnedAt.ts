import { textOf } from '../lib/records/textOf';
import { TimeHelper } from '../lib/time/TimeHelper';
import type { RewardRecord } from './Reward';

/** Returns when a reward was earned. A date without a time is a day in the phone's time zone. */
export function earnedAt({ date, created_at }: RewardRecord): Date {
  const time = textOf(date || created_at);
  return /^[\d-]+$/.test(time) ? TimeHelper.dayOf(time) : new Date(time);
}
